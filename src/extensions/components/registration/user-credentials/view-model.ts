import { encrypt } from "@/base-models/plugins/encrypt";
import { createRequest, newCredentials } from "@/components/registration/user-credentials/model";
import { captcha } from "@/framework/elements/api/access/captcha";
import { openVisitorSession } from "@/framework/elements/api/access/visitor";
import { bankNumber, newMobileNumber } from "@/framework/elements/api/fields/mobile-number";
import { type ComponentParams, viewModel } from "@/framework/screen";

export type AccountType = "CSA" | "TRD" | "LON" | "CCA";

interface Flow {
  header: string;
  /** How customers initially identify themselves. Empty if they have to choose. */
  registrationOption: "WCD" | "";
  /** True if the steps lead to a new user ID. Customers who already have one are told so instead. */
  isNew?: boolean;
  /** The last step, in which customers choose their passwords. */
  last: string;
}

export type AccountHolder = ReturnType<ReturnType<typeof accountHolder>>;

/** The data that the following steps use. It stays the same if the customer goes back to look at the entries, and forward again. */
export interface Proven {
  header: string;
  last: string;
  registrationId: string;
  hasCard: boolean;
  debitCardNo: string;
  customerId: string;
  transactionType: "D" | "C";
  transactionAmount: number | null;
}

/** Creates the view model of the first step to a first or a new password. The customer names an account and proves their identity. */
export const accountHolder =
  ({ header, last, registrationOption, isNew }: Flow) =>
  ({ dashboard }: ComponentParams) =>
    viewModel({
      header,
      last,
      accountType: "CSA" as AccountType,
      accountNumber: "",
      debitCardNo: "",
      mobile: newMobileNumber(),
      /** By the customer ID and, if the account has one, the debit card (WCD), or by a credit or debit of the account (CD). */
      registrationOption: registrationOption as "WCD" | "CD" | "",
      customerId: "",
      transactionType: "D" as "D" | "C",
      transactionAmount: null as number | null,
      captcha: captcha(),
      /** Set while the bank waits for the code that it has sent. */
      registrationId: "",
      /** The user ID that the customer already has, if any. It's only shown once the customer has entered the code. */
      username: "",
      isRegistered: false,

      opened() {
        dashboard.headerName = header;
        this.registrationId = "";
      },
      get hasCard() {
        return this.registrationOption === "WCD" && this.accountType === "CSA";
      },
      optionChangedHandler() {
        this.accountNumber = "";
        this.debitCardNo = "";
        this.mobile = newMobileNumber();
      },
      /** The customer's proof of identity, in the form in which the bank expects it. */
      get identification() {
        const { customerId, transactionType }: Proven = this;
        if (this.registrationOption === "WCD") return { customerId, transactionType: "custid" as const, transactionValue: customerId };
        const transactionValue = String(this.transactionAmount);
        return transactionType === "D"
          ? { debitTransactions: transactionValue, transactionType: "debittransaction" as const, transactionValue }
          : { creditTransactions: transactionValue, transactionType: "credittransaction" as const, transactionValue };
      },
      async validation() {
        const answer = await this.captcha.guard(async () => {
          await openVisitorSession();
          const [accountNumber, debitCardNumber] = await encrypt([
            this.accountNumber,
            this.hasCard ? this.debitCardNo.replaceAll(" ", "") : "",
          ]);
          return createRequest({
            ...newCredentials(),
            partyId: null,
            accountType: this.accountType,
            accountNumber,
            debitCardNumber,
            mobileNumber: bankNumber(this.mobile),
            ...this.identification,
          });
        });
        const { registrationId = "", username = "" } = answer?.registrationDto ?? {};
        Object.assign(this, { registrationId, username });
      },
      confirmed() {
        this.isRegistered = !!this.username && !!isNew;
        if (this.isRegistered) return;
        const { registrationId, hasCard, debitCardNo, customerId, transactionType, transactionAmount } = this;
        const proven: Proven = { header, last, registrationId, hasCard, debitCardNo, customerId, transactionType, transactionAmount };
        dashboard.loadComponent("registration/user-creation", {}, proven);
      },
    });
