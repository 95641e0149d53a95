import { observable, toJS } from "mobx";
import { unlessLate } from "@/base-models/calls/unless-late";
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

/** What an application is opened with; a draft of it has a payload. */
export interface SegmentContainerParams {
  productId: keyof typeof products;
  /** The names of the segments, in their order. */
  dataSegments: readonly string[];
  payload?: object;
  /** What the segments must know. It also names what differs from the product's own settings. */
  data: {
    module?: string;
    confirmPage?: string;
    productName?: string;
    selectedParty?: string;
    /** The draft's reference. */
    refId?: string;
    /** The draft's reference, where it is a facility's. */
    id?: string;
    draftName?: string;
  };
}

const labels: Record<string, string> = nls.segments;

/** The segments of an application as they are shown. */
export const labelled = (dataSegments: readonly string[]) => dataSegments.map((id) => ({ id, label: labels[id] ?? id }));

/** A draft of a facility doesn't say what it is, but has its segments. */
const productOf = ({ productId, dataSegments }: SegmentContainerParams): Product =>
  products[dataSegments.includes("tervask-ds-facility-application") ? "facilityAmend" : productId];

export type SegmentContainer = ReturnType<typeof segmentContainer>;

/** An application in segments, from its first field to its submission. */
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
    /** The terms. */
    accepted: "",
    /** The user is giving the draft its name. */
    naming: false,
    /** The number of the draft that was just saved, where there is more to say of it. */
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
    /** What a segment begins with, its user hasn't entered. */
    begin<ViewModel>(segment: () => ViewModel): ViewModel {
      const { progress } = this;
      const isTouched = progress.isTouched(this.entered());
      const begun = segment();
      if (!isTouched) progress.settle(this.entered());
      return begun;
    },
    /** Whether a colleague has changed or sent the draft. What is filled in here becomes another one then, and its user is told. */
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

    /** Asks for the draft's name once all that was begun stands in it, in whichever segment: an entry that was left open is put into its list, or shown. */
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

    /** Sends the application as its user has looked it through: a colleague's once more only if he confirms it again. */
    async confirm(payload: object): Promise<undefined> {
      if (await this.isParted()) return;
      const { draftReferenceId: draft } = this;
      const { rests, confirmPage } = this.productData;
      const answer = await sendApplication(rests.review, payload);
      if (draft) await unlessLate(() => held?.then((known) => deleteSentDraft(draft, known))); // one that is left over does no harm
      await dashboard.loadNamed(confirmPage, { data: answer, status: "success", callAnswer: answer }, this);
    },
  });
}
