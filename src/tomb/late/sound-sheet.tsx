import { rgModal } from './desk';
import { stateOf } from './record';
import { setRogueMusic, setTombEffects } from './sound';

function toggle(music: boolean): void {
  const s = stateOf();
  if (!s) return;
  if (music) setRogueMusic(!s.music);
  else setTombEffects(!s.effects);
}

export const rgToggleMusic = (): void => toggle(true);
export const rgToggleEffects = (): void => toggle(false);

const Switch = ({ on, name, note, onClick }: SwitchProps) => (
  <button type="button" class="rg-switch" role="switch" aria-checked={on} onClick={onClick}>
    <span>
      <b>{name}</b>
      {note}
    </span>
    <i>{on ? '开' : '关'}</i>
  </button>
);

interface SwitchProps {
  on: boolean;
  name: string;
  note: string;
  onClick: () => void;
}

/** Opens the switches for ambience and sound effects. */
export const rgAudioSettings = (): void =>
  rgModal(() => {
    const s = stateOf();
    return {
      title: '墓中声响',
      body: (
        <>
          <Switch on={!!s?.music} name="墓里的动静" note="滴水、风、远处的铜声" onClick={rgToggleMusic} />
          <Switch on={!!s?.effects} name="手边的声音" note="起盘、落针、开匣" onClick={rgToggleEffects} />
          <p class="rg-hint">铺子里的曲子在你下墓时停着，出来接着放。</p>
        </>
      ),
    };
  });
