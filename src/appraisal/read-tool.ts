import { toast } from '../page/toast';
import { settled } from '../record/changed';
import { scanApprNodes } from './appr-view';
import { revealDim, revealEra } from './readings';
import { apprSession } from './session';
import { lineTool, TOOLS } from './tools';

/** Reads a dimension with the player's tool, once per tool and item. Returns the dimension if it was read. */
export function readWithTool(id: string): string | undefined {
  const tool = TOOLS[id];
  if (!tool) return;
  if (lineTool(tool.line)?.id !== id) {
    toast('该方面已升级，请用更高档的版本');
    return;
  }
  const session = apprSession();
  if (!session || session.clueUsed[`t_${id}`]) return;
  session.clueUsed[`t_${id}`] = true;
  const rel = Math.min(0.985, tool.reliability);
  if (tool.dim === '年代') revealEra(session, rel);
  else revealDim(session, tool.dim, rel);
  return tool.dim;
}

/** Reads the current item with one of the player's tools. */
export function appraiseTool(id: string): void {
  const dim = readWithTool(id);
  if (!dim) return;
  settled();
  scanApprNodes([dim]);
}
