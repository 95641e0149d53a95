import { FailedCall } from "@/framework/base-models/request";
import { configuration } from "@/framework/constants/constants";
import type { DashboardContext } from "@/framework/dashboard-context";
import { enumeration } from "@/framework/elements/api/calls/enumeration";
import { reading } from "@/framework/elements/api/calls/reading";
import type { Confirmation } from "@/framework/elements/api/confirm-screen/confirmation";
import { setBeneLimit } from "@/framework/elements/api/confirm-screen/follow-ups";
import type { Option } from "@/framework/elements/api/display/options";
import type { SectionedRows } from "@/framework/elements/api/display/row-sections";
import { Review } from "@/framework/elements/api/forms/review";
import { type ComponentParams, screen } from "@/framework/screen";
import {
  confirmPayee,
  type Payee,
  type PayeeType,
  payeeDetails,
  payeePath,
  payeePlaceOf,
  payeeSegments,
  readPayee,
  updatePayee,
} from "@/records/payees";
import { nls as confirm } from "@/resources/nls/confirm-screen";
import { nls } from "./bank-account-payee.texts";
import { payPayee } from "./pay-payee";

const { confirmation: texts } = nls.payments;

/** The payee stands under the name that the bank gives its kind, such as `internalPayee`: so it does in an approver's copy. */
export interface PayeeReviewData {
  isEdit?: boolean;
  /** What is sent of an edited payee. */
  editPayeePayload?: object;
  internalPayee?: Payee;
  domesticPayee?: Payee;
  internationalPayee?: Payee;
  demandDraftPayee?: Payee;
  peerToPeerPayee?: Payee;
  /** Shown as those who are paid by another address. */
  vpaPayee?: Payee;
}

export interface PayeeFlow {
  /** The payee is the bank's now. */
  confirmed(): void;
  /** The user has left the review: nothing stays that was not confirmed. */
  withdraw(): Promise<void>;
}

/** Opens the review of a payee's kind. */
export const openReview = (dashboard: DashboardContext, name: string, payee: Payee, flow: PayeeFlow, editPayeePayload?: object) =>
  dashboard.loadNamed(
    name,
    { data: { isEdit: !!editPayeePayload, editPayeePayload, [`${payeeSegments[payee.payeeType]}Payee`]: payee } satisfies PayeeReviewData },
    flow,
  );

/** The review of one kind of payee, by which a new one is confirmed and an edited one sent. An approver sees the same. */
export const payeeReview = (
  payeeType: Exclude<PayeeType, "VPA">,
  rows: (payee: Payee, countries?: readonly Option[]) => SectionedRows,
  banners?: { create: string; edit: string },
) =>
  screen(
    ({ params: { data, mode }, rootModel }: ComponentParams<{ data: PayeeReviewData; mode?: "approval" }, PayeeFlow>) => {
      const payee = (data[`${payeeSegments[payeeType]}Payee`] ?? data.vpaPayee)!;
      const { isEdit, editPayeePayload } = data;
      const flow = mode === "approval" ? undefined : rootModel;
      const countries = reading(() => enumeration("intCountry", "cz/v1"));
      /** Of a change: the payee as the bank has it. */
      const present = reading(() => readPayee(payeePlaceOf(payee)));
      return {
        countries,
        present,
        opened() {
          countries.read();
          if (isEdit || mode === "approval") present.read();
        },
        payee,
        isEdit: !!isEdit,
        flow,
        async send() {
          try {
            const answer = await (editPayeePayload
              ? updatePayee(payeePlaceOf(payee), editPayeePayload)
              : confirmPayee(payeePlaceOf(payee)));
            if (!answer.tokenAvailable) flow?.confirmed();
            return answer;
          } catch (error) {
            if (error instanceof FailedCall && error.mayBeDone) flow?.confirmed();
            throw error;
          }
        },
        closed() {
          flow?.withdraw().catch(() => {}); // an unconfirmed payee counts for nothing
        },
      };
    },
    ({ payee, isEdit, flow, countries, present, send }) => (
      <Review
        transactionName={isEdit ? nls.payments.editHeader : nls.payments.addHeader}
        banner={banners?.[isEdit ? "edit" : "create"]}
        rows={rows(payee, countries.value)}
        before={present.value && rows(present.value, countries.value)}
        flow={flow}
        verification={payeePath(payee)}
        onConfirm={flow && send}
        messages={{ INITIATED: texts.initiated }}
        confirmation={() => outcome(payee, isEdit)}
      />
    ),
  );

/** What is said and offered once the bank has taken the payee. */
const outcome = (payee: Payee, isEdit: boolean): Confirmation => ({
  successMessage: isEdit ? texts.updated : texts.added,
  statusMessages: configuration.userSegment === "CORP" ? texts.completed : texts.successful,
  actions: [
    { label: confirm.confirm.actions.pay, onClick: ({ dashboard }) => payPayee(dashboard, payee) },
    setBeneLimit({ payeeData: payeeDetails(payee) }),
  ],
});
