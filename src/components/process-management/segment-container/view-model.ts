import { observable, toJS } from "mobx";
import { forConfirmation } from "@/base-models/calls/unless-late";
import { format } from "@/base-models/formatters";
import { showMessages } from "@/base-models/messages";
import { hasConflict } from "@/base-models/service/changes";
import { hasOpenRows } from "@/framework/elements/api/fields/open-rows";
import { Progress } from "@/framework/elements/api/forms/progress";
import type { Application } from "@/framework/elements/api/forms/segment";
import { type ComponentParams, viewModel } from "@/framework/screen";
import { deleteSentDraft, holdDraft, postDraftData, sendApplication } from "./model";
import { type Product, products } from "./products";
import { nls } from "./texts";

/** The parameters that open an application. A draft has a `payload` with its entries. */
export interface SegmentContainerParams {
  productId: keyof typeof products;
  /** The names of the segments, in their order. */
  dataSegments: readonly string[];
  payload?: object;
  /** Data for the segments. It can also replace the product's own settings. */
  data: {
    module?: string;
    confirmPage?: string;
    productName?: string;
    selectedParty?: string;
    refId?: string;
    /** The draft's reference, if it's for a facility. */
    id?: string;
    draftName?: string;
  };
}

const labels: Record<string, string> = nls.segments;

/** Returns the segments of an application with their labels. */
export const labelled = (dataSegments: readonly string[]) => dataSegments.map((id) => ({ id, label: labels[id] ?? id }));

/** Returns the product of an application. A facility's draft doesn't say whether it's an amendment, but its segments do. */
const productOf = ({ productId, dataSegments }: SegmentContainerParams): Product =>
  products[dataSegments.includes("tervask-ds-facility-application") ? "facilityAmend" : productId];

export type SegmentContainer = ReturnType<typeof segmentContainer>;

/** An application that consists of segments, from the first entry to its submission. */
export function segmentContainer({ params, dashboard }: ComponentParams<SegmentContainerParams>) {
  const { dataSegments, payload, data } = params;
  const product = productOf(params);
  const { module = product.module, confirmPage = product.confirmPage, productName: type = product.type } = data;
  const draftReferenceId = data.refId ?? (payload ? data.id : undefined);
  let held: ReturnType<typeof holdDraft> | undefined;
  return viewModel({
    name: product.name,
    segments: labelled(dataSegments),
    productData: observable({
      module,
      confirmPage,
      payload: payload ?? { partyDemographics: { partyId: dashboard.userData.userProfile!.partyId.value } },
      data,
      draftName: data.draftName ?? "",
      rests: { review: product.review },
    }),
    successHandler: undefined as Application["successHandler"],
    progress: new Progress(),
    /** The user's consent to the terms. */
    accepted: "",
    /** True while the user is asked for the draft's name. */
    naming: false,
    /** The number of a facility's draft that was just saved. A window then says more about it. */
    savedDraft: "",
    draftReferenceId,

    opened() {
      dashboard.headerName = product.name;
      dashboard.headerCaption = data.selectedParty ?? null;
      if (this.draftReferenceId) held ??= holdDraft(this.draftReferenceId);
    },
    entered(): object {
      return this.productData.payload;
    },
    /** Creates a segment's view model. The initial values that it adds to the application don't count as the user's entries. */
    begin<ViewModel>(segment: () => ViewModel): ViewModel {
      const { progress } = this;
      const isTouched = progress.isTouched(this.entered());
      const begun = segment();
      if (!isTouched) progress.settle(this.entered());
      return begun;
    },
    /**
     * Returns true if another user has changed or submitted the draft. The entries are then saved as a new draft, and the user is informed.
     */
    async isParted(): Promise<boolean> {
      const known = await held;
      const isParted = !!known && (await hasConflict(known, this.productData.payload));
      if (isParted) await this.keepDraft();
      return isParted;
    },
    async review() {
      await this.isParted();
      return dashboard.loadComponent("segment-review", { productData: toJS(this.productData) }, this);
    },
    goToSegment(id: string) {
      this.progress.current = id;
      dashboard.hideDetails();
    },

    /**
     * Asks for the draft's name. Before that, entries that are still open in any segment are added to their lists. If one of them is
     * incomplete, it's shown instead.
     */
    async nameDraft() {
      const { progress, segments } = this;
      const present = progress.current || segments[0]!.id;
      for (const id of [present, ...segments.flatMap((one) => (one.id === present ? [] : [one.id]))]) {
        if (id !== present && !hasOpenRows(this.productData.payload)) break;
        progress.show(id);
        if (!(await progress.trackerOf(id).checkEntries())) return;
      }
      progress.show(present);
      this.naming = true;
    },
    async keepDraft() {
      const { module, payload, draftName } = this.productData;
      const draft = { refId: this.draftReferenceId, draftName, moduleId: module, type, payload: { json: payload } };
      const refId = await postDraftData(draft, await held);
      held = refId ? holdDraft(refId) : undefined;
      this.draftReferenceId = refId;
      this.progress.settle(payload);
    },
    async saveAsDraft() {
      await this.keepDraft();
      this.naming = false;
      const { draftReferenceId, productData } = this;
      if (draftReferenceId && productData.module === products.facility.module) this.savedDraft = draftReferenceId;
      else showMessages(null, [format(nls.draftSaved, productData)], "SUCCESS");
    },

    /**
     * Sends the application as the user has reviewed it. If another user has changed or submitted the draft, it's only sent once the user
     * confirms again.
     */
    async confirm(payload: object): Promise<undefined> {
      if (await this.isParted()) return;
      const { draftReferenceId: draft } = this;
      const { rests, confirmPage } = this.productData;
      const answer = await sendApplication(rests.review, payload);
      if (draft) await forConfirmation(() => held?.then((known) => deleteSentDraft(draft, known))); // a draft that isn't deleted does no harm
      await dashboard.loadNamed(confirmPage, { data: answer, status: "success", callAnswer: answer }, this);
    },
  });
}
