import { localCurrency } from "@/framework/base-models/money";
import { Component } from "@/framework/component";
import { Markup } from "@/framework/elements/api/display/markup";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { field } from "@/framework/elements/api/fields/field";
import { TermsField } from "@/framework/elements/api/fields/terms-field";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import type { Guarantee } from "@/records/trade-finance";
import { nls as common } from "@/resources/nls/trade-finance-common";
import { nls as errors } from "@/resources/nls/trade-finance-errors";
import { verifyBanks } from "../../trade-finance/model";
import { SavingButtons } from "../../trade-finance/saving";
import { keptOf } from "../../trade-finance/shelf";
import { StagedForm, Stages } from "../../trade-finance/stages";
import { guaranteeApplication, recordOf } from "../application";
import { nls } from "../initiate-guarantee.texts";
import { guarantees } from "../model";

interface Params {
  /** What it begins with: a template, a draft, or an application that was sent back. */
  guaranteeDetails?: Guarantee;
}

const { heading } = nls;
const stages = [
  { id: "bank-guarantee-parties", label: heading.parties },
  { id: "bank-guarantee-commitment", label: heading.commitment },
  { id: "bank-guarantee-instructions", label: heading.instructions },
  { id: "bank-guarantee-contracts", label: heading.contracts },
  { id: "bank-guarantee-presentation-documents", label: heading.attachments },
] as const;

/** An application for an outward guarantee, in stages. It can be kept as a template or a draft at any time. */
export default screen(
  ({ params: { guaranteeDetails: saved }, dashboard }: ComponentParams<Params>) =>
    viewModel({
      application: guaranteeApplication(localCurrency(), saved),
      kept: keptOf(guarantees, saved),
      // Whatever isn't a draft was right when it was saved.
      stages: new Stages(saved && saved.state !== "DRAFT" ? stages.map(({ id }) => id) : []),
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
        return dashboard.loadComponent("review-guarantee", { data: recordOf(this.application) }, this);
      },
    }),
  (vm) => (
    <StagedForm
      progress={vm.stages}
      stages={stages.map(({ id, label }) => ({ id, label, content: () => <Component name={id} rootModel={vm.application} /> }))}
      terms={
        <PageSection heading={common.tnc.tncLabel}>
          <TermsField label={common.tnc.tncLink} required={errors.guarantees.invalidTnC} {...field(vm, "accepted")}>
            <Markup html={nls.tnc.tncContent} />
          </TermsField>
        </PageSection>
      }
      onSubmit={vm.review}
      more={
        <SavingButtons
          shelf={guarantees}
          kept={vm.kept}
          stages={vm.stages}
          record={() => recordOf(vm.application)}
          verify={() => verifyBanks([vm.application.bank])}
          question={nls.labels.continueInitiate}
          entered={() => vm.application.entered}
          onSettled={vm.settle}
        />
      }
    />
  ),
  { heading: heading.initiateGuarantee },
);
