import { observable } from "mobx";
import { showMessages } from "@/base-models/messages";
import { handoff, saveHandoff } from "@/base-models/page";
import type { CodeResource } from "@/framework/elements/api/forms/use-verification";
import { viewModel } from "@/framework/screen";
import type { HandOff } from "../application";
import { type ApplicantKeys, referenceOf, sendEmailCode } from "./model";
import { nls } from "./texts";

export type Credentials = ReturnType<typeof createCredentials>;

/** How markets have the address of a new user checked. */
export interface EmailCheck {
  /** Where the code comes back. */
  checkedAt?: "me/emailVerification/validateAndResend" | "registration/prospect/varificationCode/validateAndResend";
  /** Whether it is checked at all. */
  isEmailChecked?: () => Promise<boolean>;
}

/** What a new user will sign in with. The address becomes the user name, so it has to answer first. */
export const createCredentials = (
  email: string,
  place: ApplicantKeys,
  { checkedAt = "me/emailVerification/validateAndResend", isEmailChecked }: EmailCheck = {},
) => {
  let confirmed = "";
  const begun: HandOff | undefined = handoff();
  return viewModel({
    entered: observable({ username: email, again: "", password: "", agreed: "" }),
    /** The bank doesn't take the address: it may be a user's, who should sign in. */
    refused: !!begun?.isRefused,
    /** While the bank waits for the code: where it is checked, and what follows. */
    asked: null as { baseUrl: CodeResource; answer: (right: boolean) => void } | null,

    refuse(failed: unknown): never {
      this.refused = true;
      if (begun) saveHandoff({ ...handoff(), isRefused: true });
      throw failed;
    },
    /** Whether the address is the user's own. */
    async confirmEmail(): Promise<boolean> {
      const { username } = this.entered;
      if (username === confirmed) return true;
      this.refused = false;
      if ((await isEmailChecked?.()) === false) return true;
      confirmed = ""; // the bank expects one address only
      await sendEmailCode(username, place).catch(this.refuse);
      const baseUrl = `${checkedAt}/${referenceOf(place)}` as const;
      const right = await new Promise<boolean>((answer) => {
        this.asked = { baseUrl, answer };
      });
      this.asked = null;
      if (!right) return false;
      confirmed = username;
      showMessages(null, [nls.messages.emailVerified], "SUCCESS");
      return true;
    },
  });
};
