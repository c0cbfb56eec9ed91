// Starts the features in their order: the only file that knows them all.
import { startAudio } from './audio/life';
import { startPerf } from './audio/perf';
import { guard } from './core/guard';
import { startShell } from './shell/start';
import { flushSavesOnLeaving } from './state/save';

guard('舞台', startShell);
guard('离开前存档', flushSavesOnLeaving);
guard('画面分级', startPerf);
guard('声音', startAudio);
