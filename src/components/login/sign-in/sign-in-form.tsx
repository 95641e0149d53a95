import { Alert, Button, Skeleton } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { type ReactNode, useState, useSyncExternalStore } from "react";
import { lazyComponent } from "@/framework/component";
import { useCall } from "@/framework/elements/api/calls/use-call";
import { ValidationGroup } from "@/framework/elements/api/fields/validation-group";
import { ValidationTracker } from "@/framework/elements/api/fields/validation-tracker";
import { signedInCustomer } from "@/framework/session/signed-in-user";
import { nls } from "@/resources/nls/login-form";
import { Credentials, type CredentialsProps } from "./credentials";
import styles from "./sign-in-form.module.css";

const { labels } = nls.loginForm;

const CodeStep = lazyComponent(() => import("./code-step"), <Skeleton h={200} />);
// The empty placeholder doesn't move the fields, in which the user may be typing.
const StillSignedIn = lazyComponent(() => import("./still-signed-in"), "");
const Migrated = lazyComponent(() => import("./migrated"));
// The placeholder has the size of the link, so that the fields don't move.
const UnlockWay = lazyComponent(() => import("./unlock-way"), <span style={{ visibility: "hidden" }}>{labels.unlockUserId}</span>);

/** False for the form that was rendered by the build, until the app has started. */
const useAlive = () =>
  useSyncExternalStore(
    () => () => {},
    () => true,
    () => false,
  );

interface Props extends CredentialsProps {
  heading: string;
  /** Shown below the button. */
  children?: ReactNode;
}

/** The login form. It asks for user ID and password and, if the bank has sent one, for a code. */
export const SignInForm = observer(({ heading, children, ...credentials }: Props) => {
  const { vm } = credentials;
  const [tracker] = useState(() => new ValidationTracker());
  const [submit, busy] = useCall(async () => {
    if (await tracker.check()) await vm.submit();
  });
  const alive = useAlive();
  return (
    <form
      className={styles.form}
      noValidate
      method="dialog" // sends nothing before the app has started: the address would show the password
      data-drawn={alive ? undefined : true}
      onSubmit={(event) => {
        event.preventDefault();
        submit();
      }}
    >
      <h1>{heading}</h1>
      {alive && signedInCustomer.get() && <StillSignedIn onHome={vm.goHome} />}
      {vm.notice && <Alert role="status">{vm.notice}</Alert>}
      {vm.message && (
        <Alert color="red" role="alert">
          {vm.message} {vm.isLocked && <UnlockWay />}
        </Alert>
      )}
      <ValidationGroup key={vm.refused} tracker={tracker}>
        {vm.challenge ? <CodeStep vm={vm} onComplete={submit} /> : <Credentials {...credentials} />}
      </ValidationGroup>
      <div className={styles.send}>
        <Button type="submit" disabled={!alive} className={alive ? undefined : styles.soon} loading={busy} size="md">
          {vm.challenge ? labels.submit : labels.login}
        </Button>
        {!alive && (
          <p className={styles.unreached} role="alert">
            {nls.errors.NO_CONNECTIVITY}
          </p>
        )}
      </div>
      {vm.challenge ? (
        <Button variant="subtle" disabled={busy} onClick={vm.startAgain}>
          {labels.cancel}
        </Button>
      ) : (
        children
      )}
      {vm.usernameLocked && !vm.challenge && (
        <Button variant="subtle" disabled={busy} onClick={vm.useAnother}>
          {labels.anotherUser}
        </Button>
      )}
      {vm.migrated && <Migrated paying={vm.epiLogin} onClose={vm.closeMigrated} />}
    </form>
  );
});
