import { fmtPercent } from '../core/figures';
import { fmtMoney } from '../core/money';
import { DIMS, type Dimension } from '../items/dims.table';
import { appConfirm } from '../page/confirm';
import { Button, ButtonRow, Card, Casket, InTurn } from '../page/parts';
import { game } from '../record/state';
import { buyTool, toolPrice, upgradeTool } from './tool-shop';
import { DIM_LINE, DIM_TOOL_IMG, ownedTierIdx, TOOL_LINES, type ToolTier } from './tools';

/** The tools that the player owns or can buy, one card for each dimension that they read. */
export const ToolList = () => (
  <InTurn first={6}>
    <p class="screen-note">一件家伙只看一处，可靠度是看对的把握。升级换件更准的，只付牌上的价。</p>
    <p class="screen-note">
      {game().customer?.selfVerdict
        ? '柜上那件已经估过价：现在买的家伙，点那一处能补验，估价不改。'
        : '逐档置办，已购道具保持原有效果。'}
    </p>
    {DIMS.map((dim) => (
      <ToolCard key={dim} dim={dim} />
    ))}
  </InTurn>
);

const reliability = (tier: ToolTier): string => fmtPercent(tier.reliability, 1);

function ToolCard({ dim }: { dim: Dimension }) {
  const line = DIM_LINE[dim];
  const { name = '', tiers = [] } = TOOL_LINES[line] ?? {};
  const place = ownedTierIdx(line);
  const owned = tiers[place];
  const next = tiers[place + 1];
  return (
    <Card
      picture={<Casket src={DIM_TOOL_IMG[dim]} icon={line} />}
      title={owned ? `${owned.icon} ${owned.name}` : `🔧 ${name} · ${next?.name}`}
    >
      <p>
        可验「{dim}」{!owned && '（未购置）'}
      </p>
      <p>
        {owned
          ? `器具 ${place + 1} / ${tiers.length} 档 · 可靠度 ${reliability(owned)}${next ? ` → ${reliability(next)}` : ''}`
          : '基础款，开启本方面鉴定'}
      </p>
      {next && <p>{owned ? `升级换成「${next.name}」` : `可靠度 ${reliability(next)}`}</p>}
      <ButtonRow>
        <Purchase line={line} next={next} owned={!!owned} />
      </ButtonRow>
    </Card>
  );
}

function Purchase({ line, next, owned }: { line: string; next?: ToolTier; owned: boolean }) {
  if (!next) return <Button disabled>已满级</Button>;
  const price = toolPrice(next);
  const { cash } = game();
  const upgrade = () => upgradeTool(line);
  // A slip of the finger can cost the week's trade.
  const asked = () =>
    price * 5 > cash
      ? appConfirm(
          `花 ${fmtMoney(price)} 换成「${next.name}」？手里还剩 ${fmtMoney(cash - price)}。`,
          upgrade,
          undefined,
          { yes: '升级', no: '不换' },
        )
      : upgrade();
  return (
    <Button kind="brass" disabled={cash < price} onClick={owned ? asked : () => buyTool(line)}>
      {owned ? '升级' : '购置'} {fmtMoney(price)}
    </Button>
  );
}
