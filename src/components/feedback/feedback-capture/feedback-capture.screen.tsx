/*
 * Collects a star rating with an optional comment and replaces the form by thanks once the bank
 * has accepted it. Whether a `transaction` was passed decides how the page behaves: after a
 * transaction the question simply stays away if there is nothing to ask, while a page opened by
 * the user explains a missing template in a dialog. `opened` starts the reading of the template, a
 * chosen star reveals the comment form, and `submit` sends both with the template's id.
 */
import { Button, Group } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { reading } from "@/base-models/calls/reading";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { Modal } from "@/framework/elements/api/display/modal";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { field } from "@/framework/elements/api/fields/field";
import { TextArea } from "@/framework/elements/api/fields/text-area";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { fetchFeedbackTemplate, isAsked, sendFeedback, stopAsking } from "../model";
import { Stars } from "./stars";
import { nls } from "./texts";

/** Letters and digits of any script, and spaces. */
const plain = /^[\p{L}\p{M}\p{Join_C}\p{N}\s]*$/u;

interface Params {
  /** The transaction after which the user is asked for feedback. Undefined if they opened the page themselves. */
  transaction?: { referenceNumber?: string };
}

/**
 * For a transaction, reading the template first calls `isAsked`, which marks the session as asked.
 * The reading therefore has a side effect: a second one in the same session would give null and
 * hide the question.
 */
const feedbackCapture = ({ params: { transaction }, dashboard }: ComponentParams<Params>) =>
  viewModel({
    asked: !!transaction,
    rating: 0,
    comment: "",
    sent: false,
    template: reading(async () => (!transaction || (await isAsked()) ? fetchFeedbackTemplate() : null)),
    // Only a page of its own names the header. After a transaction, the header is left as it is.
    opened() {
      if (!transaction) dashboard.headerName = nls.header;
      this.template.readOnce();
    },
    rate(rating: number) {
      this.rating = rating;
    },
    // The template can be asserted because the form is rendered only when there is one. Spreading
    // an undefined `transaction` adds nothing, so feedback without a transaction has no
    // `referenceNumber`. If sending fails, `sent` stays false and the form remains.
    async submit() {
      const { rating, comment } = this;
      await sendFeedback({ templateId: this.template.value!.templateId, rating, comment, ...transaction });
      this.sent = true;
    },
    /** Leaves the page, or hides the question after a transaction. */
    skip() {
      // A null template makes the screen render nothing, which is how the question disappears
      // without leaving the transaction's page.
      if (transaction) this.template.value = null;
      else dashboard.switchModule();
    },
    // The question is hidden only after the preference was saved. If saving fails, it stays.
    async neverAsk() {
      await stopAsking();
      this.skip();
    },
  });

type Capture = ReturnType<typeof feedbackCapture>;

const Form = observer(({ vm }: { vm: Capture }) => {
  // Shared by both states of the form: beside the submit button once there is a rating, and alone
  // before that.
  const leave = (
    <>
      <Button size="md" variant="default" onClick={vm.skip}>
        {nls.skip}
      </Button>
      {vm.asked && (
        <CallButton size="md" variant="subtle" onClick={vm.neverAsk}>
          {nls.neverAsk}
        </CallButton>
      )}
    </>
  );
  // A rating of 0 means that no star is chosen yet. There is no submit button until then, so the
  // rating sent is from 1 to 5.
  return (
    <>
      <Stars label={nls.rateExperience} value={vm.rating} onChange={vm.rate} />
      {vm.rating ? (
        <FormPage submit={nls.submit} onSubmit={vm.submit} onCancel={null} more={leave}>
          <FormSection>
            <TextArea
              label={nls.comment}
              help={nls.commentHint}
              maxLength={200}
              rule={(comment) => !plain.test(comment) && nls.invalidComment}
              {...field(vm, "comment")}
            />
          </FormSection>
        </FormPage>
      ) : (
        <Group>{leave}</Group>
      )}
    </>
  );
});

/** Asks how the user rates the bank, on a page of its own or at the end of a transaction. */
export default screen(feedbackCapture, (vm, dashboard) => {
  const { template, asked, sent } = vm;
  const form = <PageSection heading={nls.rateExperience}>{sent ? <p role="status">{nls.thankYou}</p> : <Form vm={vm} />}</PageSection>;
  if (asked) return template.value && form;
  return (
    <Loaded reading={template}>
      {(known) =>
        known ? (
          form
        ) : (
          <Modal title={nls.message} size="sm" onClose={() => dashboard.switchModule()}>
            <p>{nls.noGenericFeedbackErrorMsg}</p>
            <Group justify="end">
              <Button data-autofocus onClick={() => dashboard.switchModule()}>
                {nls.ok}
              </Button>
            </Group>
          </Modal>
        )
      }
    </Loaded>
  );
});
