// @vitest-environment happy-dom
import { describe, expect, it } from 'vitest';
import type { RogueRun } from '../../fields';
import { escortCap, propCap, rerollCap } from '../caps';
import { autoProtect, rgProtect } from '../pack/protect';
import { find, fox, signs, slots, three, toasted, under } from '../run.fixture';
import { buildProbs } from './odds';
import { goRoom } from './room';
import { spinRoom } from './spin';
import { freeReroll, useProp } from './supplies';

describe('supplies', () => {
  it.each([
    ['dengyou', { phase: 'settle', lamp: 90 }, 100, ''],
    ['dengyou', { phase: 'route', lamp: 50, pacts: ['pideng'] }, 62, ''],
    ['xumingzhu', { phase: 'route', lamp: 50, pacts: ['pideng'] }, 85, ''],
    ['dengyou', { phase: 'route', lamp: 100 }, 100, '灯火已满，无需消耗。'],
    ['dengyou', { phase: 'table', lamp: 50 }, 50, '先结算本室，再补充灯油。'],
    ['huidenggao', { phase: 'table', lamp: 50 }, 50, '先结算本室，再补充灯火。'],
    ['xumingzhu', { phase: 'settle', lamp: 0 }, 0, ''],
  ] as const)('%s with %o', (id, changes, lamp, refusal) => {
    const run = under({ props: [id], ...(changes as Partial<RogueRun>) });
    useProp(id);
    expect([run.lamp, toasted()]).toEqual([lamp, refusal]);
    expect(run.props).toEqual(refusal || !lamp ? [id] : []);
  });

  it('luck can be changed once in a room', () => {
    const run = under({ props: ['zhusha', 'dianbeifu', 'gaipan'] });
    useProp('zhusha', 2);
    expect(three(run.probs as never)[2]).toBe('15/65/20');
    useProp('dianbeifu');
    expect(toasted()).toBe('本室起盘前才能使用，且每室只能主动改命一次。');
    spinRoom();
    freeReroll(0);
    useProp('gaipan', 0);
    expect([run.props, run.rerollUsed ?? 0]).toEqual([['dianbeifu', 'gaipan'], 0]);
    expect(toasted()).toContain('仅落定后可改一盘');
  });

  it('a nail holds a good sign for the next room, once', () => {
    const run = under({ phase: 'settle', last: signs('PGB'), props: ['liuji', 'liuji'] });
    useProp('liuji', 0);
    expect(run.props.length).toBe(2);
    useProp('liuji', 1);
    useProp('liuji', 1);
    expect([run.props.length, run.pendingKeepG]).toEqual([1, 1]);
    const kept = [0, 1].map(() => {
      run.phase = 'route';
      run.routeOffer = null;
      goRoom('find');
      return run.probs?.[1].g;
    });
    expect(kept).toEqual([100, 15]);
  });

  it('turn again as often as curios and crew allow', () => {
    const run = under({
      items: slots('shuangsheng'),
      crew: ['zhangpan', 'xingnang'],
      phase: 'ready',
      last: signs('PPP'),
    });
    expect([rerollCap(run), propCap(run)]).toEqual([5, 3]);
    run.probs = buildProbs(fox, run);
    run.rerollUsed = 3;
    run.items = [];
    freeReroll(1);
    expect(toasted()).toBe('本室已改命，或本局免费次数已用完。');
  });
});

describe('the boxes', () => {
  it('hold the earliest finds, and never what comes home anyhow', () => {
    const [a, b, relic] = [find('a'), find('b'), find('r', { relic: true, escorted: true })];
    const run = under({ bag: [relic, a, b] });
    const boxed = (): string =>
      run.bag
        .filter((loot) => loot.protected)
        .map(({ name }) => name)
        .join('');
    autoProtect(run);
    expect(boxed()).toBe('a');
    run.crew = ['hubao'];
    autoProtect(run);
    expect(boxed()).toBe('ab');
    run.crew = [];
    autoProtect(run);
    expect(boxed()).toBe('a');
    rgProtect(2);
    expect(toasted()).toContain('护匣已满');
    rgProtect(1);
    rgProtect(2);
    expect(boxed()).toBe('b');
    run.props = ['husong'];
    run.phase = 'route';
    useProp('husong');
    expect([a.escorted, boxed()]).toEqual([true, 'b']);
    run.pacts = ['kongxia'];
    expect(escortCap(run)).toBe(0);
  });
});
