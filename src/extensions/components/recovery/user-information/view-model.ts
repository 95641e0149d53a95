import { observable } from "mobx";
import { captcha } from "@/framework/elements/api/access/captcha";
import { openVisitorSession } from "@/framework/elements/api/access/visitor";
import { bankNumber, newMobileNumber } from "@/framework/elements/api/fields/mobile-number";
import { type ComponentParams, viewModel } from "@/framework/screen";
import { type Identification, newIdentification, sealed } from "../identification/identification";
import { type Initiated, initiate } from "./model";

/** The data that the user has to confirm before the password is changed. */
export interface PasswordReset {
  identification: Identification;
  initiated: Initiated;
  newPassword: string;
}

export const userInformation = ({ dashboard }: ComponentParams) =>
  viewModel({
    identification: observable(newIdentification()),
    mobile: newMobileNumber(),
    transaction: observable({ transactionType: "D" as "D" | "C", transactionAmount: null as number | null }),
    agreed: "",
    captcha: captcha(),
    /** Set once the bank has recognised the user, who then chooses the new password. */
    responseInitiate: null as Initiated | null,
    newPassword: "",

    closed() {
      this.startAgain();
    },
    /** True if the user also has to name a transaction. With the number of a debit card, that isn't necessary. */
    get needsTransaction() {
      return this.identification.identificationType !== "DEBITCARD";
    },
    async identify() {
      const response = await this.captcha.guard(async () => {
        await openVisitorSession();
        const transaction = this.needsTransaction && this.transaction;
        return initiate({ ...(await sealed(this.identification)), mobileNumber: bankNumber(this.mobile), ...transaction });
      });
      this.responseInitiate = response ?? null;
    },
    choose() {
      const { identification, responseInitiate, newPassword } = this;
      const reset: PasswordReset = { identification, initiated: responseInitiate!, newPassword };
      return dashboard.loadComponent("forgot-password-verify", {}, reset);
    },
    startAgain() {
      this.responseInitiate = null;
      this.newPassword = "";
    },
  });
