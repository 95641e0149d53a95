import { reading } from "@/base-models/calls/reading";
import type { Answer } from "@/base-models/request";
import { type ComponentParams, viewModel } from "@/framework/screen";
import { fetchOwnContacts, fetchUpdatedEmailDetails } from "@/records/parties";
import { sendOTP, validateOTP } from "./model";

interface Difference {
  header: string;
  /** Stores the address at the bank, once the user has proved that it's theirs. */
  submit: (emailId: string) => Promise<Answer>;
  successMessage: string;
}

/** Creates the view model of a screen on which users prove that an email address is theirs, by a code that is sent there. */
export const emailProof =
  ({ header, submit, successMessage }: Difference) =>
  ({ dashboard }: ComponentParams) =>
    viewModel({
      registered: reading(async () => {
        const [{ email = "" }, { verificationFlag }] = await Promise.all([fetchOwnContacts(), fetchUpdatedEmailDetails()]);
        return { email, verified: verificationFlag !== "N" };
      }),
      newEmail: "",
      otp: "",
      /** The address to which the code was sent. Null if none was sent. */
      sentTo: null as string | null,
      isSentAgain: false,

      opened() {
        dashboard.headerName = header;
        this.registered.read();
      },
      closed() {
        this.back();
      },
      async sendOTP() {
        const email = this.newEmail.trim() || this.registered.value!.email;
        await sendOTP(email);
        this.otp = "";
        this.isSentAgain = !!this.sentTo;
        this.sentTo = email;
      },
      back() {
        this.sentTo = null;
        this.isSentAgain = false;
        this.otp = "";
      },
      async confirm() {
        const email = this.sentTo!;
        await validateOTP(email, this.otp);
        const transactionResponse = await submit(email);
        await dashboard.loadComponent("confirm-screen", { transactionResponse, transactionName: header, successMessage });
      },
    });

export type EmailProof = ReturnType<ReturnType<typeof emailProof>>;
