// Runs in the page's head before anything else. What it imports must import nothing of the game
// and do nothing by itself: the steps run in the order written here.
import { installStoreShim } from '../host/store-shim';
import { startEnteringIfPending } from './entering';
import { keepFitting } from './fit';
import { guardStart } from './guard';

installStoreShim();
guardStart();
keepFitting();
startEnteringIfPending();
