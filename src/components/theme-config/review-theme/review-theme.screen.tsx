/*
 * Shows one brand, either as a stored record with actions or as a change to be confirmed,
 * depending on the parameters. A first reading, design, finds the brand to show; a second,
 * present, waits for it and then fetches the stored version to compare with. The view waits for
 * present alone, which is enough because present can't finish before design. Both outcomes show
 * the same style sections and preview and differ in the page around them.
 */
import { observable } from "mobx";
import { reading } from "@/base-models/calls/reading";
import { withLabel } from "@/base-models/formatters";
import type { ConflictCheck } from "@/base-models/service/changes";
import { Component } from "@/framework/component";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { type Difference, differenceRows } from "@/framework/elements/api/display/differences";
import { RecordPage } from "@/framework/elements/api/forms/record-page";
import { Review } from "@/framework/elements/api/forms/review";
import { type ComponentParams, screen } from "@/framework/screen";
import type { Brand } from "@/records/brands";
import { ElementSections } from "../element-sections";
import { applyTheme, type Design, deleteBrand, downloadImageAssets, fetchAssets, fetchDesign, saveBrand } from "../model";
import { sections } from "../sections";
import { nls as brand } from "../theme-labels.texts";
import { nls as list } from "../theme-list/texts";
import { nls } from "./texts";

const { labels } = brand;

/** A design in a request for approval, with the style values as a text and the zip file by its name. */
interface Kept extends Omit<Brand, "availableForSelection"> {
  availableForSelection: string | boolean;
  /**
   * A JSON text of an object from variable names to values, which designOf parses.
   */
  styleAsset: string;
  imageAsset?: string;
}

/**
 * Turns the content of a request back into a design. The flag may be a boolean or a text, so it is
 * compared as a text: true and "true" both give true, while "false" gives false, although it is a
 * truthy string. A styleAsset that isn't valid JSON makes JSON.parse throw.
 */
const designOf = ({ availableForSelection, styleAsset, ...kept }: Kept): Design => ({
  ...kept,
  availableForSelection: String(availableForSelection) === "true",
  styleAsset: JSON.parse(styleAsset),
});

/**
 * The record page and the earlier version pass no images, so their logo row has no value. False
 * means that a request for approval has no imageAsset.
 */
const rowsOf = (design: Design, images?: string | false) => [
  { label: labels.themeId, value: design.brandId },
  { label: labels.themeName, value: design.brandName },
  { label: labels.themeDesc, value: design.brandDescription },
  { label: labels.userAvailable, value: design.availableForSelection ? nls.available : nls.notAvailable },
  { label: nls.fontUrl, value: design.styleAsset["--base-font-url"] },
  { label: nls.fontFamily, value: design.styleAsset["--base-font-family"] },
  { label: labels.brandLogo, value: images },
];

/** Compares the look of two versions of a brand. */
const changedStyles = (before: Design, now: Design): Difference => {
  // Walks through sections rather than the keys of styleAsset, so that both versions list their
  // values in the same order. Variables without a value are skipped. An entry without a part is
  // labelled by its heading alone.
  const texts = ({ styleAsset }: Design) =>
    sections.flatMap(({ heading, edited }) =>
      edited.flatMap(({ names, part }) =>
        Object.values(names).flatMap((name) =>
          styleAsset[name] ? [withLabel([heading, part].filter(Boolean).join(", "), styleAsset[name])] : [],
        ),
      ),
    );
  return { label: nls.look, before: texts(before), now: texts(now) };
};

/**
 * Either brand is set, for a stored brand to view, or data is. The undefined members let
 * TypeScript tell the cases apart by a check of brand or mode.
 */
type Params =
  | { /** A stored brand. */ brand: Brand; data?: undefined; mode?: undefined }
  | ({ data: Design; brand?: undefined; mode?: undefined } & ConflictCheck)
  | { data: Kept | { /** To be deleted or applied. */ brandId: string; styleAsset?: undefined }; mode: "approval"; brand?: undefined };

const reviewTheme = ({ params, dashboard }: ComponentParams<Params>) => {
  const found = async (): Promise<Design> => {
    // The brand in params comes without its style values, so they are fetched separately.
    if (params.brand) return { ...params.brand, styleAsset: await fetchAssets(params.brand.brandId) };
    if (params.mode !== "approval") return params.data;
    // Without a styleAsset the request names only a brand, whose design has to be fetched and must
    // still exist.
    return params.data.styleAsset === undefined ? (await fetchDesign(params.data.brandId))! : designOf(params.data);
  };
  const design = reading(async (): Promise<Design> => {
    // Takes styleAsset out so that it alone becomes observable.
    const { styleAsset, ...brand } = await found();
    return { ...brand, styleAsset: observable(styleAsset) }; // observable, as the editors need it
  });
  /** In the review of an existing brand, that brand as stored at the bank. Otherwise null. */
  const present = reading(async (): Promise<Design | null> => {
    // Waiting for design here fixes the order of the two readings, on which the view relies.
    const { brandId } = await design.readValue();
    // A design without a brandId is new and has nothing to compare with. A brand opened for
    // viewing is itself the stored version.
    return !params.brand && brandId ? fetchDesign(brandId) : null;
  });
  return {
    design,
    present,
    brand: params.brand,
    images: params.mode === "approval" ? "imageAsset" in params.data && params.data.imageAsset : params.data?.images?.name,
    opened: () => present.read(),
    update: (data: Design) => dashboard.loadComponent("create-theme", { brand: data }),
  };
};

/** A brand as stored at the bank, or as it will be after a request. */
export default screen(reviewTheme, ({ design: found, present, brand: kept, images, update }) => (
  <Loaded reading={present}>
    {(before) => {
      // Set by now, because present has waited for it. A null in before means that there is no
      // earlier version, not that reading goes on.
      const design = found.value!;
      const look = (
        <>
          <ElementSections qumaVariables={design.styleAsset} readOnly />
          <Component name="preview-theme" params={{ qumaVariables: design.styleAsset }} />
        </>
      );
      // Without a stored brand in the parameters, this is a review. The title depends on whether
      // the design has a brandId, whereas the comparison depends on whether an earlier version was
      // found.
      if (!kept)
        return (
          <Review
            transactionName={design.brandId ? nls.transactions.update : nls.transactions.create}
            banner={nls.review}
            rows={[...rowsOf(design, images), ...differenceRows(before ? [changedStyles(before, design)] : [])]}
            before={before ? rowsOf(before) : undefined}
            onConfirm={() => saveBrand(design)}
          >
            {look}
          </Review>
        );
      // An active brand gets no action to apply it, and the question before its deletion also
      // names the consequence.
      const { brandId, active } = kept;
      return (
        <RecordPage
          heading={nls.header}
          rows={rowsOf(design)}
          actions={[
            { label: nls.update, onClick: () => update(design) },
            !active && { label: labels.applyTheme, onClick: () => applyTheme(brandId) },
            { label: labels.downloadImg, onClick: () => downloadImageAssets(brandId) },
            {
              label: nls.delete,
              final: true,
              question: active ? `${nls.deleteActive} ${nls.revert}` : list.deleteMsg,
              transactionName: nls.transactions.delete,
              onClick: () => deleteBrand(brandId),
            },
          ]}
        >
          {look}
        </RecordPage>
      );
    }}
  </Loaded>
));
