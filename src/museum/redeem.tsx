import { useEffect, useRef, useState } from 'preact/hooks';
import { fmtMoney } from '../core/money';
import { itemSellPrice } from '../items/price/sell-price';
import { draw } from '../page/draw';
import { FX } from '../page/effects/fx';
import { feedbackModal } from '../page/feedback';
import { hideOverlay, showOverlay } from '../page/overlay';
import { Button } from '../page/parts';
import { ResultCard } from '../page/ResultCard';
import { SFX } from '../page/sounds/sfx';
import { toast } from '../page/toast';
import { settled } from '../record/changed';
import { progressChecks } from '../record/progress';
import { redeem } from './treasures';
import './redeem.css';

/** Time until the dialog has opened and the input can be focused, in ms. */
const FOCUS_DELAY_MS = 60;

let opened = 0;

/** Opens the dialog for a redeem code. A prefilled code is selected, so that it can be used or overwritten. */
export function openRedeem(prefill = ''): void {
  const key = `redeem${++opened}`;
  showOverlay('confirmOverlay', () => <RedeemDialog key={key} prefill={prefill.toUpperCase()} />, close);
}

const close = (): void => {
  hideOverlay('confirmOverlay');
  draw('confirmOverlay', null);
};

function RedeemDialog({ prefill }: { prefill: string }) {
  const [code, setCode] = useState('');
  const input = useRef<HTMLInputElement>(null);
  useEffect(() => {
    const ready = setTimeout(() => {
      setCode((typed) => typed || prefill);
      // After the text has been rendered.
      setTimeout(() => {
        input.current?.focus();
        input.current?.select();
      });
    }, FOCUS_DELAY_MS);
    return () => clearTimeout(ready);
  }, [prefill]);
  const submit = (event: Event) => {
    event.preventDefault();
    doRedeem(code);
  };
  return (
    <form class="panel sheet ask redeem" onSubmit={submit}>
      <label for="redeemInput" class="ask-text">
        🎟 输入十二位兑换码
      </label>
      <input
        id="redeemInput"
        ref={input}
        value={code}
        maxLength={24}
        autocomplete="off"
        autocapitalize="characters"
        spellcheck={false}
        onInput={(event) => setCode(event.currentTarget.value)}
      />
      <div class="confirm-btns btn-row">
        <Button id="confirmNo" onClick={close}>
          关闭
        </Button>
        <Button id="confirmYes" kind="primary" onClick={() => doRedeem(code)}>
          兑换
        </Button>
      </div>
    </form>
  );
}

/** Redeems the entered code. The dialog stays open if the code is refused. */
export function doRedeem(raw: string): void {
  const result = redeem(raw);
  if ('refusal' in result) {
    toast(result.refusal);
    return;
  }
  close();
  const { item } = result;
  SFX.jackpot();
  FX.celebrate({ big: true });
  feedbackModal(
    '👑 绝世孤品入藏',
    <ResultCard
      art={item.type.art}
      name={item.name}
      cat={item.cat}
      era={item.era}
      seal="孤品"
      sealCls="up"
      rows={[{ label: '估值', value: fmtMoney(itemSellPrice(item).price) }]}
      note={item.tombDetail}
    />,
    '收入囊中',
  );
  settled();
  progressChecks();
}
