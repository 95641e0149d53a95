import { observable } from "mobx";
import { enumeration } from "@/base-models/calls/enumeration";
import { reading } from "@/base-models/calls/reading";
import { asOnCard } from "@/base-models/plain-text";
import { openVisitorSession } from "@/framework/elements/api/access/visitor";
import { type ComponentParams, viewModel } from "@/framework/screen";
import { createRequest, newCredentials } from "./model";

export type UserCredentials = ReturnType<typeof userCredentials>;

export const userCredentials = ({ dashboard }: ComponentParams) =>
  viewModel({
    accountTypes: reading(() => enumeration("accountTypes")),
    details: observable(newCredentials()),
    /** The started registration. Once it is set, the user is asked for the code that the bank has sent. */
    registrationId: "",

    opened() {
      this.registrationId = "";
      this.accountTypes.read();
    },
    closed() {
      this.forgetSecrets();
    },
    forgetSecrets() {
      Object.assign(this.details, { debitCardPin: "", creditCardCVVNumber: "" });
    },
    get isCard() {
      return this.details.accountType === "CCA";
    },
    /** Clears what was entered for the previous type of account, so that it isn't sent. */
    startAgain(accountType: string) {
      Object.assign(this.details, newCredentials(), { accountType });
    },
    async register() {
      await openVisitorSession();
      const { creditCardNameOnCard, creditCardNumber, debitCardNumber } = this.details;
      const { registrationDto } = await createRequest({
        ...this.details,
        creditCardNameOnCard: creditCardNameOnCard && asOnCard(creditCardNameOnCard),
        // Users may type the numbers in groups, as on the card.
        creditCardNumber: creditCardNumber?.replaceAll(" ", ""),
        debitCardNumber: debitCardNumber?.replaceAll(" ", ""),
      });
      this.registrationId = registrationDto?.registrationId ?? "";
      this.forgetSecrets();
    },
    confirmed() {
      dashboard.loadComponent("registration/user-creation", {}, this);
    },
  });
