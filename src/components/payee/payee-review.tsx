import { Alert } from "@mantine/core";
import { enumeration } from "@/base-models/calls/enumeration";
import { type Reading, reading } from "@/base-models/calls/reading";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { unlessLate } from "@/base-models/calls/unless-late";
import { configuration } from "@/base-models/constants/constants";
import { format } from "@/base-models/formatters";
import { FailedCall } from "@/base-models/request";
import { baselineOf } from "@/base-models/service/changes";
import { fetchInstructions } from "@/components/payments/payments";
import type { DashboardContext } from "@/framework/dashboard-context";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import type { Confirmation, FollowUp } from "@/framework/elements/api/confirm-screen/confirmation";
import { setBeneLimit } from "@/framework/elements/api/confirm-screen/follow-ups";
import { isCompleted } from "@/framework/elements/api/confirm-screen/transaction-status";
import type { Option } from "@/framework/elements/api/display/options";
import type { SectionedRows } from "@/framework/elements/api/display/row-sections";
import { Review } from "@/framework/elements/api/forms/review";
import { verifyByCode } from "@/framework/elements/api/forms/verification";
import { type ComponentParams, screen } from "@/framework/screen";
import {
  confirmPayee,
  type Payee,
  type PayeePlace,
  type PayeeType,
  payeeAccount,
  payeePath,
  readPayee,
  updatePayee,
} from "@/records/payees";
import { nls as confirmTexts } from "@/resources/nls/confirm-screen";
import { nls as menu } from "@/resources/nls/menu";
import { decided, decidedStatus } from "@/resources/nls/payments-common";
import { nls } from "./bank-account-payee.texts";
import { formToPay, payPayee } from "./pay-payee";
import { nls as review } from "./payee-review.texts";

const { confirmation: texts } = nls.payments;

const upcomingPayments = menu.menu.groups["scheduled-payments"];
const seeUpcoming: FollowUp = { label: upcomingPayments, opens: "scheduled-payments" };

/** Data that the review sends: the payee's keys and, for a change, the new values. */
type Sent = Pick<PayeePlace, "groupId" | "payeeId">;

/** The texts for one type of payee that differ from the usual ones. */
interface Words {
  create: string;
  edit: string;
  addHeader?: string;
  editHeader?: string;
  confirm?: string;
  type?: string;
  success?: string;
}

interface PayeeFlow {
  /** The payee as it was when the form was opened. Only needed for changes. */
  known: Pick<Reading<unknown>, "value" | "refetch">;
  /** Called when the user leaves the review. Removes the payee, unless `isTaken` returns true. */
  withdraw(isTaken: Promise<boolean>): Promise<void>;
}

/** Opens the review for a type of payee. `changes` contains the new values of an existing payee. */
export const openReview = (
  dashboard: DashboardContext,
  name: string,
  { groupId, payeeId, payeeType }: PayeePlace,
  flow: PayeeFlow,
  changes?: object,
) => {
  const data = { groupId, payeeId, ...changes } satisfies Sent;
  const onConflict = () => dashboard.loadComponent("payee-view-edit", { payeeData: { groupId, id: payeeId, payeeType } });
  return dashboard.loadNamed(name, { data, baseline: changes && baselineOf(flow.known.value, flow.known.refetch), onConflict }, flow);
};

/** Returns a payee with its changes, as it will be once the bank has accepted them. */
function merged(payee: Payee, changes: object): Payee {
  const { contentId, ...sent } = ("indiaDomesticPayee" in changes ? changes.indiaDomesticPayee : changes) as Partial<Payee> & {
    contentId?: string;
  };
  const picture = contentId ? { value: contentId, displayValue: contentId } : payee.contentId;
  return { ...payee, ...sent, contentId: picture };
}

const paidAt = (payee: Payee) => `${payeeAccount(payee)} ${payee.bankDetails?.code ?? ""}`;

/**
 * Creates the review for one type of payee. It confirms a new payee or sends the changes to an existing one. Approvers see the same review.
 */
export const payeeReview = (
  kind: Exclude<PayeeType, "VPA">,
  rows: (payee: Payee, countries?: readonly Option[]) => SectionedRows,
  own?: Words,
) =>
  screen(
    ({ params, rootModel, dashboard }: ComponentParams<{ data: Sent; mode?: "approval"; taskCode?: string }, PayeeFlow>) => {
      const { groupId, payeeId, ...changes } = params.data;
      // UPI payees share the review of those with an email address or mobile number.
      const payeeType = params.taskCode?.endsWith("VPA") ? "VPA" : kind;
      const place: PayeePlace = { groupId, payeeId, payeeType };
      const isEdit = Object.keys(changes).length > 0;
      const flow = params.mode === "approval" ? undefined : rootModel;
      /** True once the bank has, or may have, confirmed the payee. */
      let isTaken = false;
      const confirm = async () => {
        try {
          const answer = await verifyByCode(await (isEdit ? updatePayee(place, changes) : confirmPayee(place)), payeePath(place));
          isTaken ||= !!answer;
          return answer;
        } catch (error) {
          isTaken ||= error instanceof FailedCall && error.mayBeDone;
          throw error;
        }
      };
      let sent: ReturnType<typeof confirm> | undefined;
      return {
        found: reading(async () => {
          const countries = unlessLate(() => enumeration("intCountry", "cz/v1"));
          const upcoming = isEdit && unlessFailed(() => fetchInstructions({ status: "ACT" }), []);
          const present = await readPayee(place);
          const payee = merged(present, changes);
          const moves = paidAt(payee) !== paidAt(present);
          const isScheduled = moves && upcoming && (await upcoming).some((instruction) => instruction.payeeId === payeeId);
          return { payee, present, isScheduled, countries: await countries };
        }),
        isEdit,
        words: payeeType === kind ? own : undefined,
        flow,
        send() {
          sent = confirm();
          return sent;
        },
        closed() {
          if (!flow || isEdit) return;
          dashboard.forget();
          const ended = Promise.allSettled([sent]); // the user may still be asked for a code on another screen
          flow.withdraw(ended.then(() => isTaken)).catch(() => {}); // an unconfirmed payee has no effect
        },
      };
    },
    ({ found, isEdit, words, flow, send }) => (
      <Loaded reading={found}>
        {({ payee, present, isScheduled, countries }) => (
          <Review
            transactionName={isEdit ? (words?.editHeader ?? nls.payments.editHeader) : (words?.addHeader ?? nls.payments.addHeader)}
            banner={words?.[isEdit ? "edit" : "create"]}
            submit={words?.confirm}
            rows={rows(payee, countries)}
            before={isEdit ? rows(present, countries) : undefined}
            flow={flow}
            onConfirm={flow && send}
            messages={{ ...decided, INITIATED: texts.initiated }}
            atEachStatus
            confirmation={(answer) => (isCompleted(answer) ? outcome(payee, isEdit, words) : { statusMessages: decidedStatus })}
            followUps={isScheduled ? [seeUpcoming] : undefined}
          >
            {isScheduled && <Alert mt="md">{format(review.scheduled, { place: upcomingPayments })}</Alert>}
          </Review>
        )}
      </Loaded>
    ),
    { reads: "found" },
  );

/** Returns the confirmation after the bank has accepted the payee, with links for what to do next. */
const outcome = (payee: Payee, isEdit: boolean, { success, type }: Partial<Words> = {}): Confirmation => ({
  successMessage: {
    ...decided,
    AUTO_AUTH: isEdit ? texts.updated : success ? format(success, { payee: payee.payeeName, type }) : texts.added,
  },
  statusMessages: configuration.userSegment === "CORP" ? texts.completed : texts.successful,
  actions: [
    { label: confirmTexts.confirm.actions.pay, opens: formToPay(payee), onClick: ({ dashboard }) => payPayee(dashboard, payee) },
    setBeneLimit({ payeeData: payee }),
  ],
});
