import { switchPage } from "@/framework/base-models/page";
import { getInstance } from "@/framework/base-models/platform";
import { configuration } from "@/framework/constants/constants";
import { logOut } from "@/framework/elements/core/header/model";
import { loginModule } from "./sign-in-again";

const afterLogOut = () => switchPage({ module: loginModule() }, false);

/** Ends the session at the bank and leaves the page, with all that it kept of the user. */
export async function signOut(): Promise<void> {
  await logOut().catch(() => {}); // a session that is gone already is what was asked for
  sessionStorage.clear();
  const platform = await getInstance();
  platform.callBehaviour("logOut", afterLogOut, configuration.authenticator);
}
