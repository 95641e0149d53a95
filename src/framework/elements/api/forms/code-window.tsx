import { showMessages } from "@/base-models/messages";
import type { Answer } from "@/base-models/request";
import { Component } from "@/framework/component";
import { nls } from "@/resources/nls/otp-screen";
import { type Verification, verifications } from "./verification";

/** The window that asks for a verification code. It belongs to the page, as the user may have left the screen that needs the code. */
export default function CodeWindow({ verification }: { verification: Verification }) {
  const { resource, words, settle, fail } = verification;
  const end = (answer?: Answer) => {
    verifications.remove(verification);
    if (answer) settle(answer);
    else if (verification.doubt) fail(verification.doubt);
    else {
      showMessages(null, [nls.notConfirmed], "WARN");
      settle();
    }
  };
  return (
    <Component
      name="otp-verification"
      family="base-components"
      params={{
        baseUrl: resource,
        carriesOut: true,
        callback: end,
        callbackFailure(failed) {
          if (failed.mayBeDone) verification.doubt = failed;
        },
        cancelCallback: () => end(),
        words,
      }}
    />
  );
}
