import { Alert, Button } from "@mantine/core";
import { CodeField } from "@/framework/elements/2fa/code-field";
import { field } from "@/framework/elements/api/field";
import { screen } from "@/framework/screen";
import { nls } from "@/resources/nls/pin-login";
import styles from "../sign-in/sign-in-form.module.css";
import { length, pinLogin } from "./view-model";

/** The PIN is tried with its last digit. */
export default screen(pinLogin, (vm) => (
  <div className={styles.form}>
    <h1>{nls.enterPin}</h1>
    {vm.message && (
      <Alert color="red" role="alert">
        {vm.message}
      </Alert>
    )}
    <CodeField label={nls.enterPin} length={length} secret autoFocus disabled={vm.busy} {...field(vm, "pin", vm.typed)} />
    {vm.busy && <p role="status">{nls.loading}</p>}
    <Button variant="default" title={nls.closeAlt} onClick={vm.form.closeAlternateLogin}>
      {nls.close}
    </Button>
  </div>
));
