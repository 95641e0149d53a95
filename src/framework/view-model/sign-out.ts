import { switchPage } from "@/framework/base-models/page";
import { getInstance } from "@/framework/base-models/platform";
import { askUser } from "@/framework/base-models/questions";
import { FailedCall } from "@/framework/base-models/request";
import { stopCalls } from "@/framework/base-models/service-base";
import { configuration } from "@/framework/constants/constants";
import { logOut } from "@/framework/elements/core/header/model";
import { forgetUser } from "@/framework/language";
import { nls } from "@/resources/nls/dashboard";
import { tellOtherWindows } from "./other-windows";
import { loginModule } from "./sign-in-again";

const afterLogOut = () => switchPage({ module: loginModule() }, false);

/** A session that is gone already is what was asked for. */
const gone = [401, 419, 420];
const isSignedOut = () =>
  logOut().then(
    () => true,
    (error) => error instanceof FailedCall && gone.includes(error.status),
  );

const retryAfter = 5000;

/**
 * Ends the session at the bank and leaves the page, with all that it kept of the user. As long as the bank hasn't ended it, the page says
 * so and tries again: whoever uses the browser next would be in that session.
 */
export async function signOut(): Promise<void> {
  let answer: Promise<void> | undefined;
  let stays = false;
  while (!(await isSignedOut())) {
    answer ??= askUser(nls.stillSignedIn, nls.tryToSignOut).then((again) => {
      answer = undefined;
      stays = !again;
    });
    await Promise.race([answer, new Promise((resolve) => setTimeout(resolve, retryAfter))]);
    if (stays) return;
  }
  stopCalls();
  forgetUser();
  tellOtherWindows("");
  const platform = await getInstance();
  platform.callBehaviour("logOut", afterLogOut, configuration.authenticator);
}
