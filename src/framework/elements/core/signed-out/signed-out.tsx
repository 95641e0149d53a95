import { observer } from "mobx-react-lite";
import type { ReactNode } from "react";
import { shellDevice } from "@/base-models/device";
import { signedOut } from "@/framework/session/sign-out";
import { nls } from "@/resources/nls/dashboard";
import styles from "./signed-out.module.css";

/**
 * Shows the page until the user signs out, and then nothing about them. It's part of the page's own code, as there may be no connection to
 * load it.
 */
export const UntilSignedOut = observer(({ children }: { children: ReactNode }) => {
  const state = signedOut.get();
  if (!state) return children;
  return (
    <main className={styles.note} role="status">
      {state === "delayed" && (
        <>
          <h1>{nls.signedOutHere}</h1>
          <p>{shellDevice ? nls.bankToHearOnPhone : nls.bankToHear}</p>
        </>
      )}
    </main>
  );
});
