import { fmtPercent } from '../core/figures';
import { fmtMoney } from '../core/money';
import { DIMS, type Dimension } from '../items/dims.table';
import { Button, ButtonRow, Card, Casket, InTurn } from '../page/parts';
import { game } from '../record/state';
import { buyTool, toolPrice, upgradeTool } from './tool-shop';
import { DIM_LINE, ownedTierIdx, TOOL_LINES, type ToolTier, toolImg } from './tools';

/** The tools that the player owns or can buy, one card for each dimension that they read. */
export const ToolList = () => (
  <InTurn first={5}>
    <p class="screen-note">逐档置办，价格平稳递进。原装备之间的总投入不增加，已购道具保持原有效果。</p>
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
      picture={<Casket src={toolImg(dim)} icon={line} />}
      title={
        <>
          {owned ? `${owned.icon} ${owned.name}` : `🔧 ${name}`}{' '}
          <small>
            · 可验「{dim}」{!owned && '（未购置）'}
          </small>
        </>
      }
    >
      <p>
        {owned
          ? `器具 ${place + 1} / ${tiers.length} 档 · 可靠度 ${reliability(owned)}${next ? ` → ${reliability(next)}` : ''}`
          : '基础款，开启本方面鉴定'}
      </p>
      <ButtonRow>
        <Purchase line={line} next={next} owned={!!owned} />
      </ButtonRow>
    </Card>
  );
}

function Purchase({ line, next, owned }: { line: string; next?: ToolTier; owned: boolean }) {
  if (!next) return <Button disabled>已满级</Button>;
  const price = toolPrice(next);
  return (
    <Button
      kind="brass"
      disabled={game().cash < price}
      onClick={() => (owned ? upgradeTool(line) : buyTool(line))}
    >
      {owned ? '升级' : '购置'} {fmtMoney(price)}
    </Button>
  );
}
