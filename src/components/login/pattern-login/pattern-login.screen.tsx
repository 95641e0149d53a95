/*
 * Draws the pattern lock within the shared phone-secret screen and passes the drawn pattern to
 * vm.attempt.
 */
import { PatternLock } from "@/framework/elements/api/access/pattern-lock";
import { phoneSecretScreen } from "../phone-secret/phone-secret";
import { nls } from "./texts";

export default phoneSecretScreen(nls.drawPattern, nls, (vm) => (
  <PatternLock label={nls.drawPattern} value={vm.secret} hidden={vm.login.patternHidden} onDraw={vm.attempt} />
));
