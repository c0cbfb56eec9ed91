import { useLayoutEffect, useMemo, useRef } from 'preact/hooks';
import { withCachedNetWorth } from '../../items/price/net-worth';
import { Growing } from '../../page/parts';
import { changed, viewChanged } from '../../record/changed';
import { desk } from './desk';
import './DropDown.css';

export interface Entry {
  value: string;
  text: string;
  disabled?: boolean;
}

interface DropDownProps {
  id: string;
  /** Its accessible name. */
  label: string;
  text: string;
  value: string;
  /** Called when the list opens. */
  entries: () => Entry[];
  onPick: (value: string) => void;
  /** Styled for the dark bench instead of for paper. */
  dark?: boolean;
}

/** A drop-down list. Only one is open at a time. */
export function DropDown({ id, label, text, value, entries, onPick, dark }: DropDownProps) {
  const open = desk.menu === id;
  const toggle = () => {
    if (desk.busy) return;
    desk.menu = open ? '' : id;
    viewChanged();
  };
  const choose = (entry: Entry) => {
    if (desk.busy) return;
    desk.menu = '';
    if (!entry.disabled) onPick(entry.value);
    changed();
  };
  return (
    <span class={`drop${dark ? ' dark' : ''}${open ? ' open' : ''}`}>
      <button type="button" id={id} class="ds-dd" aria-label={label} aria-expanded={open} onClick={toggle}>
        <span>{text}</span>
      </button>
      {open && <Menu value={value} entries={entries} onChoose={choose} />}
    </span>
  );
}

interface MenuProps {
  value: string;
  entries: () => Entry[];
  onChoose: (entry: Entry) => void;
}

function Menu({ value, entries, onChoose }: MenuProps) {
  const list = useMemo(() => withCachedNetWorth(entries), []);
  const menu = useRef<HTMLSpanElement>(null);
  useLayoutEffect(() => menu.current?.scrollIntoView({ block: 'nearest' }), []);
  return (
    <span class="ds-menu" ref={menu}>
      <Growing list={list} first={12} step={12}>
        {(entry) => (
          <button
            type="button"
            key={entry.value}
            class={`ds-dd-item${entry.value === value ? ' on' : ''}${entry.disabled ? ' dis' : ''}`}
            aria-disabled={entry.disabled}
            onClick={() => onChoose(entry)}
          >
            {entry.text}
          </button>
        )}
      </Growing>
    </span>
  );
}

/** Closes the open list on a tap anywhere else. */
export function closeMenuOn({ target }: Event): void {
  if (!desk.menu || document.getElementById(desk.menu)?.parentElement?.contains(target as Node)) return;
  desk.menu = '';
  viewChanged();
}
