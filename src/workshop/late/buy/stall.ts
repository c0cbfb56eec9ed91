import { RUVE_CONFIG } from '../config.table';
import { desk } from '../desk';
import { model } from '../model';
import { gate, offers } from './offers';

/** Opens the page where stones are bought: at the current venue or, if that is closed, the most expensive open one. */
export function showPickPage(): void {
  const record = model();
  if (!gate(record, record.venue).ok) {
    const { venues } = RUVE_CONFIG;
    const open = venues.filter(({ key }) => gate(record, key).ok);
    record.venue = open[open.length - 1]?.key ?? venues[0]?.key ?? 'nanqi';
    desk.choice = 0;
  }
  const slots = offers(record, record.venue);
  if (!slots[desk.choice]) desk.choice = slots.findIndex((slot) => slot);
  desk.pane = 'pick';
}
