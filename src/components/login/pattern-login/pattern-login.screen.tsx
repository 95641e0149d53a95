import { PatternLock } from "@/framework/elements/api/access/pattern-lock";
import { nls } from "@/resources/nls/pattern-login";
import { phoneSecretScreen } from "../phone-secret/phone-secret";

export default phoneSecretScreen(nls.drawPattern, nls, (vm) => (
  <PatternLock label={nls.drawPattern} value={vm.secret} hidden={vm.form.patternHidden} disabled={vm.busy} onDraw={vm.attempt} />
));
