// Runs in the page's head before anything else. Its imports must neither import the game nor have side effects: the
// steps run in the order written here.
import { installStoreShim } from '../host/store-shim';
import { startEnteringIfPending } from './entering';
import { keepFitting } from './fit';
import { guardStart } from './guard';

installStoreShim();
guardStart();
keepFitting();
startEnteringIfPending();
