import { Alert, Button } from "@mantine/core";
import { PatternLock } from "@/framework/elements/api/pattern-lock";
import { screen } from "@/framework/screen";
import { nls } from "@/resources/nls/pattern-login";
import styles from "../sign-in/sign-in-form.module.css";
import { patternLogin } from "./view-model";

/** The pattern is tried as soon as it is drawn. */
export default screen(patternLogin, (vm) => (
  <div className={styles.form}>
    <h1>{nls.drawPattern}</h1>
    {vm.message && (
      <Alert color="red" role="alert">
        {vm.message}
      </Alert>
    )}
    <PatternLock label={nls.drawPattern} value={vm.pattern} hidden={vm.hidden} disabled={vm.busy} onDraw={vm.draw} />
    {vm.busy && <p role="status">{nls.loading}</p>}
    <Button variant="default" title={nls.closeAlt} onClick={vm.form.closeAlternateLogin}>
      {nls.close}
    </Button>
  </div>
));
