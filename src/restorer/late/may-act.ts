import { refuse } from '../../core/refusal';
import { game } from '../../record/state';
import { video } from '../video';

/** Throws a `Refusal` if the player can't act in this room now. */
export function guard(): void {
  const { ending, jail } = game();
  if (ending) refuse('本局已结束');
  if (jail?.active) refuse('请先完成当前牢狱事件');
  if (video.busy) refuse('请先等待广告结束');
}
