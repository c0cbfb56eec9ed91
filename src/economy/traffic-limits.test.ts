import { expect, it } from 'vitest';
import { trafficLossCap } from './traffic-limits';

it('a larger shop can lose more visitors to the street', () => {
  expect([undefined, 0, 30, 36, 40, 41, 66, 100].map(trafficLossCap)).toEqual([3, 3, 3, 3, 5, 6, 18, 35]);
});
