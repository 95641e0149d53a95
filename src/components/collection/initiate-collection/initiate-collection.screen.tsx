import { nls as letter } from "@/components/letter-of-credit/initiate-lc.texts";
import { localCurrency } from "@/framework/base-models/money";
import { Component } from "@/framework/component";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { Markup } from "@/framework/elements/api/display/markup";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { field } from "@/framework/elements/api/fields/field";
import { TermsField } from "@/framework/elements/api/fields/terms-field";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import type { Collection } from "@/records/trade-finance";
import { nls as documents } from "@/resources/nls/document-details";
import { nls as common } from "@/resources/nls/trade-finance-common";
import { nls as errors } from "@/resources/nls/trade-finance-errors";
import { AttachDocuments } from "../../trade-finance/attach-documents";
import { DocumentsField } from "../../trade-finance/documents-field";
import { SavingButtons } from "../../trade-finance/saving";
import { keptOf } from "../../trade-finance/shelf";
import { StagedForm, Stages } from "../../trade-finance/stages";
import { type CollectionApplication, collectionApplication, recordOf } from "../application";
import { nls } from "../initiate-collection.texts";
import { collections } from "../model";
import { CollectionParties } from "./parties";

interface Params {
  /** What it begins with: a template, a draft, or an application that was sent back. */
  collectionDetails?: Partial<Collection>;
}

const { heading } = nls;

const stagesOf = (application: CollectionApplication) => {
  const { collection, product } = application;
  return [
    { id: "parties", label: heading.parties, content: () => <CollectionParties application={application} /> },
    { id: "bill-details", label: heading.billDetails, content: () => <Component name="bill-details" rootModel={application} /> },
    {
      id: "documents",
      label: heading.documents,
      content: () => (
        <PageSection heading={documents.labels.documentsRequired}>
          {collection.productId ? (
            <Loaded reading={product} needed>
              {({ id, documents: offered }) => <DocumentsField key={id} offered={offered} record={collection} />}
            </Loaded>
          ) : (
            <p>{nls.labels.productFirst}</p>
          )}
        </PageSection>
      ),
    },
    {
      id: "collection-instructions",
      label: heading.instructions,
      content: () => <Component name="collection-instructions" rootModel={application} />,
    },
    {
      id: "attachments",
      label: heading.attachments,
      content: () => (
        <PageSection heading={heading.attachments}>
          <AttachDocuments {...field(collection, "attachedDocuments")} />
        </PageSection>
      ),
    },
  ];
};

/** A bill that the bank is to collect, in stages. It can be kept as a template or a draft at any time. */
export default screen(
  ({ params: { collectionDetails: saved }, dashboard }: ComponentParams<Params>) => {
    const application = collectionApplication(localCurrency(), saved);
    return viewModel({
      application,
      kept: keptOf(collections, saved),
      // Whatever isn't a draft was right when it was saved.
      stages: new Stages(saved && saved.state !== "DRAFT" ? stagesOf(application).map(({ id }) => id) : []),
      accepted: false,
      /** What was saved last, or what the form began with. */
      settled: "",
      settle(entered: string) {
        this.settled = entered;
      },
      opened() {
        application.opened();
        this.settled ||= application.entered;
        dashboard.beforeBack = () => (application.entered === this.settled ? undefined : errors.messages.cancelOperation);
      },
      review() {
        return dashboard.loadComponent("review-collection", { data: recordOf(application) }, this);
      },
    });
  },
  (vm) => (
    <StagedForm
      progress={vm.stages}
      stages={stagesOf(vm.application)}
      terms={
        <PageSection heading={common.tnc.tncLabel}>
          <TermsField label={common.tnc.tncLink} required={errors.instructionDetails.invalidCollectionTnC} {...field(vm, "accepted")}>
            <Markup html={letter.tnc.tncContent} />
          </TermsField>
        </PageSection>
      }
      onSubmit={vm.review}
      more={
        <SavingButtons
          shelf={collections}
          kept={vm.kept}
          stages={vm.stages}
          record={() => recordOf(vm.application)}
          verify={vm.application.verify}
          question={nls.labels.continueInitiate}
          entered={() => vm.application.entered}
          onSettled={vm.settle}
        />
      }
    />
  ),
  { heading: heading.initiateCollection },
);
