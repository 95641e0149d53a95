import { configuration } from "@/framework/constants/constants";
import type { DashboardContext } from "@/framework/dashboard-context";
import type { Confirmation } from "@/framework/elements/api/confirm-screen/confirmation";
import { setBeneLimit } from "@/framework/elements/api/confirm-screen/follow-ups";
import type { SectionedRows } from "@/framework/elements/api/display/row-sections";
import { Review } from "@/framework/elements/api/forms/review";
import { reviewScreen } from "@/framework/elements/api/forms/review-screen";
import { nls as confirm } from "@/resources/nls/confirm-screen";
import { nls } from "./bank-account-payee.texts";
import { payPayee } from "./pay-payee";
import { confirmPayee, detailsOf, type Payee, type PayeeType, payeePath, placeOf, segments, updatePayee } from "./payees";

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
}

export interface PayeeFlow {
  /** The payee is the bank's now. */
  confirmed(): void;
}

/** Opens the review of a payee's kind. */
export const openReview = (dashboard: DashboardContext, name: string, payee: Payee, flow: PayeeFlow, editPayeePayload?: object) =>
  dashboard.loadNamed(
    name,
    { data: { isEdit: !!editPayeePayload, editPayeePayload, [`${segments[payee.payeeType]}Payee`]: payee } satisfies PayeeReviewData },
    flow,
  );

/** The review of one kind of payee, by which a new one is confirmed and an edited one sent. */
export const payeeReview = (
  payeeType: Exclude<PayeeType, "VPA">,
  rows: (payee: Payee) => SectionedRows,
  banners?: { create: string; edit: string },
) =>
  reviewScreen<PayeeReviewData, PayeeFlow>((data, flow) => {
    const { isEdit, editPayeePayload } = data;
    const payee = data[`${segments[payeeType]}Payee`]!;
    const send = async () => {
      const answer = await (editPayeePayload ? updatePayee(placeOf(payee), editPayeePayload) : confirmPayee(placeOf(payee)));
      if (!answer.tokenAvailable) flow?.confirmed();
      return answer;
    };
    return (
      <Review
        transactionName={isEdit ? nls.payments.editHeader : nls.payments.addHeader}
        banner={banners?.[isEdit ? "edit" : "create"]}
        rows={rows(payee)}
        flow={flow}
        verification={payeePath(payee)}
        onConfirm={flow && send}
        messages={{ INITIATED: texts.initiated }}
        confirmation={() => outcome(payee, !!isEdit)}
      />
    );
  });

/** What is said and offered once the bank has taken the payee. */
const outcome = (payee: Payee, isEdit: boolean): Confirmation => ({
  successMessage: isEdit ? texts.updated : texts.added,
  statusMessages: configuration.userSegment === "CORP" ? texts.completed : texts.successful,
  actions: [
    { label: confirm.confirm.actions.pay, onClick: ({ dashboard }) => payPayee(dashboard, payee) },
    setBeneLimit({ payeeData: detailsOf(payee) }),
  ],
});
