import { CallButton } from "@/framework/elements/api/calls/call-button";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { reading } from "@/framework/elements/api/calls/reading";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { field } from "@/framework/elements/api/fields/field";
import { TextArea } from "@/framework/elements/api/fields/text-area";
import { type Conclude, StoredReview } from "@/framework/elements/api/forms/stored-review";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { type Decision, decide, fetchTransaction, type Transaction } from "../model";
import { reviewOf } from "../reviews";
import { nls } from "./texts";

const decisions: Record<Decision, string> = { APPROVE: nls.approve, REJECT: nls.reject, MODIFY: nls.modify };

const transactionDetail = ({ dashboard, params }: ComponentParams<{ transactionId: string }>) => {
  /** What the maker's own review makes of the answer. It arrives at each drawing, so nothing may watch it. */
  let conclude: Conclude | undefined;
  return viewModel({
    transaction: reading(async () => (await fetchTransaction(params.transactionId)).transactionDTO),
    remarks: "",

    opened() {
      this.transaction.read();
    },
    shown(of: Conclude) {
      conclude = of;
    },
    async decide(action: Decision) {
      const answer = await decide(params.transactionId, action, this.remarks);
      const { name } = this.transaction.value!.taskDTO;
      await dashboard.loadComponent("confirm-screen", conclude?.(answer) ?? { transactionResponse: answer, transactionName: name });
    },
  });
};

const Facts = ({ of: { transactionId, taskDTO, createdByDetails: maker, creationDate, valueDate } }: { of: Transaction }) => (
  <Rows
    rows={[
      { label: nls.refNo, value: transactionId },
      { label: nls.name, value: taskDTO.name },
      { label: nls.maker, value: maker && `${maker.firstName} ${maker.lastName}` },
      { label: nls.creationDate, value: creationDate },
      { label: nls.valueDate, value: valueDate },
    ]}
  />
);

/** One transaction, as its maker reviewed it. Here, and nowhere else, it is decided. */
export default screen(transactionDetail, (vm) => (
  <Loaded reading={vm.transaction}>
    {(transaction) => {
      const review = reviewOf(transaction);
      return (
        <>
          <PageSection>
            <Facts of={transaction} />
          </PageSection>
          {review && (
            <StoredReview
              name={review}
              data={transaction.transactionSnapshot}
              taskCode={transaction.taskDTO.id}
              transactionDetails={transaction}
              onShown={vm.shown}
            />
          )}
          {transaction.approvalDetails.status === "PENDING_APPROVAL" && (
            <PageSection>
              <TextArea label={nls.remarks} maxLength={80} {...field(vm, "remarks")} />
              {Object.entries(decisions).map(([action, label]) => (
                <CallButton key={action} mt="md" mr="sm" onClick={() => vm.decide(action as Decision)}>
                  {label}
                </CallButton>
              ))}
            </PageSection>
          )}
        </>
      );
    }}
  </Loaded>
));
