/*
 * Lets a user change the terms of an issued letter of credit and passes the result on for review.
 * The four wizard steps share one application, filled from the current letter or from an amendment
 * that was sent back. When the screen opens, the application is opened first and its entries are
 * then remembered, so that leaving only asks for confirmation if they differ. Submitting compares
 * with the issued letter instead, and stops with a message if nothing has changed. Otherwise
 * amendmentOf turns the application and the narrative into the amendment to review.
 */
import { observer } from "mobx-react-lite";
import { dayFromToday } from "@/base-models/dates";
import { format } from "@/base-models/formatters";
import { showMessages } from "@/base-models/messages";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { Markup } from "@/framework/elements/api/display/markup";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { AmountInput } from "@/framework/elements/api/fields/amount-input";
import { DateField } from "@/framework/elements/api/fields/date-field";
import { field } from "@/framework/elements/api/fields/field";
import { TermsField } from "@/framework/elements/api/fields/terms-field";
import { TextArea } from "@/framework/elements/api/fields/text-area";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { FormWizard } from "@/framework/elements/api/forms/form-wizard";
import { PendingApproval } from "@/framework/elements/api/forms/pending-approval";
import { Progress } from "@/framework/elements/api/forms/progress";
import { type ComponentParams, type Screen, screen, viewModel } from "@/framework/screen";
import type { AskedAmendment, ViewedLetter } from "@/records/letters-of-credit";
import { nls as documentTexts } from "@/resources/nls/document-details";
import { nls as details } from "@/resources/nls/lc-details";
import { nls as common } from "@/resources/nls/trade-finance-common";
import { nls as errors } from "@/resources/nls/trade-finance-errors";
import { nls } from "@/resources/nls/view-letter-of-credit";
import { DocumentsField } from "../../trade-finance/documents-field";
import { swift } from "../../trade-finance/swift";
import { amendmentOf, amendments } from "../amendment";
import { letterApplication } from "../application";
import { nls as letter } from "../initiate-lc.texts";
import { Charges } from "../instructions-details/charges";
import { Confirmation, Drafts, type PartProps } from "../lc-details/details";
import { Route, ShippedGoods } from "../shipment-details/shipment";
import { ToleranceFields } from "../tolerance-fields";

const { labels } = details;

interface Params {
  /**
   * The letter with its current terms. It stays the basis of comparison even when a returned
   * amendment is continued, and the amendment takes its versionNo from it.
   */
  letterOfCreditDetails: ViewedLetter;
  /** An amendment that was sent back to its maker, and the letter of credit as it would be after it. */
  again?: { amendment: AskedAmendment; after: ViewedLetter };
}

/** Fields for the new amount, expiry date and tolerance. The currency can't be changed. */
const NewAmount = observer(({ application: { lc } }: PartProps) => {
  // The currency only serves the display and the messages here. The rule returns an error from
  // 1e12 on, so 999,999,999,999 passes and 1,000,000,000,000 doesn't. The new expiry date has to
  // be at least one day from today, whatever the current one is.
  const { amount } = lc;
  return (
    <FormSection heading={labels.lcAmountDetails}>
      <AmountInput
        label={nls.labels.newAmount}
        required
        tooLow={errors.lcDetails.invalidAmountErrorMessage}
        currency={amount.currency}
        tooManyDecimals={format(errors.lcDetails.lcAmountprecision, { currency: amount.currency })}
        rule={(value) => value! >= 1e12 && errors.lcDetails.lcAmountError}
        {...field(amount, "amount")}
      />
      <DateField label={details.amendments.newExpiryDate} required min={dayFromToday(1)} {...field(lc, "expiryDate")} />
      <ToleranceFields lc={lc} label={labels.newTolerance} />
    </FormSection>
  );
});

/**
 * The same names as the ids of the wizard's steps below, in the same order. Change both together.
 */
const stages = ["details", "shipment", "documents", "instructions"];

/**
 * Creates the form for an amendment. It's filled in with the current terms of the letter of credit. `licensed` is true in markets that
 * require import licenses.
 */
export const amendmentForm = ({ licensed }: { licensed?: boolean } = {}): Screen<Params> =>
  screen(
    ({ dashboard, params: { letterOfCreditDetails: lc, again } }: ComponentParams<Params>) =>
      viewModel({
        before: lc,
        application: letterApplication(lc.amount.currency, again?.after ?? lc),
        narrative: again?.amendment.narrative ?? "",
        accepted: "",
        stages: new Progress(stages), // the issued terms are valid, so all stages count as done
        /** The entries, as text, when the form was opened. */
        begun: "",
        // The narrative isn't part of the application, so it's added here to make a change to it
        // count as an entry. It's trimmed, so typing only spaces changes nothing.
        get entered(): string {
          return this.application.entered + this.narrative.trim();
        },
        // The application is opened before its entries are remembered, so whatever that step fills
        // in isn't taken for a change by the user. If this runs again with the same view model,
        // ||= keeps the first text that wasn't empty, and earlier changes still count as unsaved.
        opened() {
          dashboard.headerCaption = format(nls.labels.lcNumber, { lcNumber: lc.id });
          this.application.opened();
          this.begun ||= this.entered;
          dashboard.beforeBack = () => (this.entered === this.begun ? undefined : errors.messages.cancelOperation);
        },
        // Compares with a new application made from the issued letter, not with the entries at
        // opening. A returned amendment can therefore be submitted again without further edits, as
        // its terms already differ from the letter. The other side of the comparison has no
        // narrative, so a narrative alone counts as a change.
        review() {
          if (this.entered === letterApplication(lc.amount.currency, lc).entered) return showMessages(null, [nls.amendments.noChanges]);
          // amendmentOf leaves out choices that are unchanged along with all members that depend
          // on them. A tolerance that was removed is sent as 0 if the letter had one, such as 10,
          // but stays empty if it had none.
          return dashboard.loadComponent("review-amend-lc", { data: amendmentOf(lc, this.application, this.narrative) }, this);
        },
      }),
    (vm) => {
      const { application } = vm;
      const { lc } = application;
      return (
        <>
          <PendingApproval endpoint={[amendments, { lcId: vm.before.id }]} />
          <FormWizard
            whole
            progress={vm.stages}
            steps={[
              {
                id: "details",
                label: letter.heading.lcDetails,
                // These parts all write to the same application, so a new amount is visible to the
                // drafts without being passed on.
                content: () => (
                  <>
                    <NewAmount application={application} />
                    <Confirmation application={application} />
                    <FormSection>
                      <Drafts application={application} />
                    </FormSection>
                  </>
                ),
              },
              {
                id: "shipment",
                label: letter.heading.shipmentDetails,
                // Route also gets the shipment details as issued. For a returned amendment they
                // can differ from the fields from the start, because the application then begins
                // with the terms after the amendment.
                content: () => (
                  <>
                    <Route application={application} amended={vm.before.shipmentDetails} />
                    <ShippedGoods application={application} licensed={licensed} />
                  </>
                ),
              },
              {
                id: "documents",
                label: letter.heading.documents,
                // What can be chosen depends on the product, so the fields wait for it to load. A
                // product without a list of documents counts as offering none. The documents of
                // the issued letter are passed separately from the record that the user edits.
                content: () => (
                  <PageSection heading={documentTexts.labels.documentsRequired}>
                    <Loaded reading={application.product} needed>
                      {({ documents = [] }) => <DocumentsField offered={documents} record={lc} agreed={vm.before.document} />}
                    </Loaded>
                  </PageSection>
                ),
              },
              {
                id: "instructions",
                label: letter.heading.instructions,
                // The task code is the key under which the reviews of amendments are registered.
                // The narrative is bound to the view model, not to the application, which is why
                // the comparisons above have to treat it separately.
                content: () => (
                  <>
                    <Charges application={application} taskCode="TF_N_ALC" />
                    <FormSection>
                      <TextArea
                        label={details.amendments.narrative}
                        help={common.newLineDisclaimer}
                        validator={swift.linesZ}
                        maxLength={1000}
                        {...field(vm, "narrative")}
                      />
                    </FormSection>
                  </>
                ),
              },
            ]}
            terms={
              <PageSection heading={common.tnc.tncLabel}>
                <TermsField label={common.tnc.tncLink} required={errors.instructionDetails.invalidTnC} {...field(vm, "accepted")}>
                  <Markup html={letter.tnc.tncContent} />
                </TermsField>
              </PageSection>
            }
            onSubmit={vm.review}
          />
        </>
      );
    },
    { heading: nls.heading.initiateLCAmendment },
  );
