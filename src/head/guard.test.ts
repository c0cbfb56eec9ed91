// @vitest-environment happy-dom
import { expect, it, vi } from 'vitest';
import { guardStart } from './guard';

vi.useFakeTimers();
for (const way of ['error', 'warn'] as const) vi.spyOn(console, way).mockImplementation(() => {});

const message = () => document.getElementById('kxErrMsg')?.textContent;
const fail = (text: string) => window.dispatchEvent(new ErrorEvent('error', { message: text }));
const ready = () => {
  window.__KX_READY__ = true;
  window.dispatchEvent(new Event('kx:ready'));
};

it('a start that never ends says why, and is forgiven when it ends after all', () => {
  guardStart();
  fail('第一处错');
  fail('第二处错');
  vi.advanceTimersByTime(22_999);
  expect(message()).toBeUndefined();
  vi.advanceTimersByTime(1);
  expect(message()).toBe('第二处错');
  fail('<b>又一处</b>');
  expect(message()).toBe('<b>又一处</b>');
  ready();
  expect(message()).toBeUndefined();
  fail('开张以后的错');
  expect(message()).toBeUndefined();
});

it('a start that hangs without an error says that; one that ends in time says nothing', () => {
  guardStart();
  const picture = document.body.appendChild(document.createElement('img'));
  picture.dispatchEvent(new Event('error'));
  vi.advanceTimersByTime(23_000);
  expect(message()).toBe('游戏资源加载超时，请点击重试。');
  ready();
  guardStart();
  fail('小错');
  ready();
  vi.advanceTimersByTime(60_000);
  expect(message()).toBeUndefined();
});
