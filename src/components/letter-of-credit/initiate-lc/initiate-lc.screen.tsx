import { localCurrency } from "@/framework/base-models/money";
import { Component } from "@/framework/component";
import { Markup } from "@/framework/elements/api/display/markup";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { field } from "@/framework/elements/api/fields/field";
import { TermsField } from "@/framework/elements/api/fields/terms-field";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import type { LetterOfCredit } from "@/records/trade-finance";
import { nls as common } from "@/resources/nls/trade-finance-common";
import { nls as errors } from "@/resources/nls/trade-finance-errors";
import { AttachDocuments } from "../../trade-finance/attach-documents";
import { verifyBanks } from "../../trade-finance/model";
import { SavingButtons } from "../../trade-finance/saving";
import { keptOf } from "../../trade-finance/shelf";
import { StagedForm, Stages } from "../../trade-finance/stages";
import { letterApplication, recordOf } from "../application";
import { nls } from "../initiate-lc.texts";
import { letters } from "../model";

interface Params {
  /** What it begins with: a template, a draft, or an application that was sent back. */
  letterOfCreditDetails?: LetterOfCredit;
}

const { heading } = nls;
const stages = [
  { id: "lc-details", label: heading.lcDetails },
  { id: "shipment-details", label: heading.shipmentDetails },
  { id: "document-details", label: heading.documents },
  { id: "instructions-details", label: heading.instructions },
] as const;

/** An application for a letter of credit, in stages. It can be kept as a template or a draft at any time. */
export default screen(
  ({ params: { letterOfCreditDetails: saved }, dashboard }: ComponentParams<Params>) =>
    viewModel({
      application: letterApplication(localCurrency(), saved),
      kept: keptOf(letters, saved),
      // Whatever isn't a draft was right when it was saved.
      stages: new Stages(saved && saved.state !== "DRAFT" ? [...stages.map(({ id }) => id), "attachments"] : []),
      accepted: false,
      /** What was saved last, or what the form began with. */
      settled: "",
      settle(entered: string) {
        this.settled = entered;
      },
      opened() {
        this.application.opened();
        this.settled ||= this.application.entered;
        dashboard.beforeBack = () => (this.application.entered === this.settled ? undefined : errors.messages.cancelOperation);
      },
      review() {
        return dashboard.loadComponent("review-lc", { data: recordOf(this.application) }, this);
      },
    }),
  (vm) => (
    <StagedForm
      progress={vm.stages}
      stages={[
        ...stages.map(({ id, label }) => ({ id, label, content: () => <Component name={id} rootModel={vm.application} /> })),
        {
          id: "attachments",
          label: heading.attachments,
          content: () => (
            <PageSection heading={heading.attachments}>
              <AttachDocuments {...field(vm.application.lc, "attachedDocuments")} />
            </PageSection>
          ),
        },
      ]}
      terms={
        <PageSection heading={common.tnc.tncLabel}>
          <TermsField label={common.tnc.tncLink} required={errors.instructionDetails.invalidTnC} {...field(vm, "accepted")}>
            <Markup html={nls.tnc.tncContent} />
          </TermsField>
        </PageSection>
      }
      onSubmit={vm.review}
      more={
        <SavingButtons
          shelf={letters}
          kept={vm.kept}
          stages={vm.stages}
          record={() => recordOf(vm.application)}
          verify={() => verifyBanks(vm.application.banks)}
          question={nls.labels.continueInitiate}
          shared
          entered={() => vm.application.entered}
          onSettled={vm.settle}
        />
      }
    />
  ),
  { heading: heading.initiateLC },
);
