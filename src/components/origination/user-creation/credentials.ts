import { observable } from "mobx";
import { showMessages } from "@/base-models/messages";
import { handoff, saveHandoff } from "@/base-models/page";
import type { CodeResource } from "@/framework/elements/api/forms/verification";
import { viewModel } from "@/framework/screen";
import type { HandOff } from "../application";
import { type ApplicantKeys, referenceOf, sendEmailCode } from "./model";
import { nls } from "./texts";

export type Credentials = ReturnType<typeof createCredentials>;

/** How a new user's e-mail address is checked. This depends on the market. */
export interface EmailCheck {
  /** The resource that checks the code. */
  checkedAt?: "me/emailVerification/validateAndResend" | "registration/prospect/varificationCode/validateAndResend";
  /** Returns false if the address isn't checked. If this is missing, it's always checked. */
  isEmailChecked?: () => Promise<boolean>;
}

/** Creates the model for the credentials of a new user. The e-mail address becomes the user name, so it has to be confirmed first. */
export const createCredentials = (
  email: string,
  place: ApplicantKeys,
  { checkedAt = "me/emailVerification/validateAndResend", isEmailChecked }: EmailCheck = {},
) => {
  let confirmed = "";
  const begun: HandOff | undefined = handoff();
  return viewModel({
    entered: observable({ username: email, again: "", password: "", agreed: "" }),
    /** True if the last attempt to register has failed. The address may belong to an existing user, who should log in instead. */
    refused: !!begun?.isRefused,
    /** Set while the user has to enter the code: the resource that checks it, and the function that continues. */
    asked: null as { baseUrl: CodeResource; answer: (right: boolean) => void } | null,

    refuse(failed: unknown): never {
      this.refused = true;
      if (begun) saveHandoff({ ...handoff(), isRefused: true });
      throw failed;
    },
    /** Has the user confirm the e-mail address with a code. Returns true if they have, or if the address isn't checked. */
    async confirmEmail(): Promise<boolean> {
      const { username } = this.entered;
      if (username === confirmed) return true;
      this.refused = false;
      if ((await isEmailChecked?.()) === false) return true;
      confirmed = ""; // the bank only accepts the last address to which it has sent a code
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
