/*
 * Makes the PIN screen from the shared one, with a field of five characters that calls `attempt`
 * once it's complete.
 */
import { CodeField } from "@/framework/elements/2fa/code-field";
import { field } from "@/framework/elements/api/fields/field";
import { phoneSecretScreen } from "../phone-secret/phone-secret";
import { nls } from "./texts";

export default phoneSecretScreen(nls.enterPin, nls, (vm) => (
  <CodeField label={nls.enterPin} length={5} secret autoFocus onComplete={() => vm.attempt(vm.secret)} {...field(vm, "secret")} />
));
