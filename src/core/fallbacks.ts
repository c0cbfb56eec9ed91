// Library calls that the oldest web view lacks (Chromium 64). The build lowers syntax and styles by
// itself, but not these: a new one that the game uses is added here.
import 'core-js/stable/array/at';
import 'core-js/stable/array/find-last';
import 'core-js/stable/array/flat';
import 'core-js/stable/array/flat-map';
import 'core-js/stable/object/from-entries';
import 'core-js/stable/object/has-own';
import 'core-js/stable/promise/all-settled';
import 'core-js/stable/promise/finally';
import 'core-js/stable/string/match-all';
import 'core-js/stable/string/replace-all';
import 'core-js/stable/structured-clone';
