/*
 * Designs a new brand or changes an existing one, depending on whether the brand passed in has a
 * `brandId`. General data and the image file live in `record`, and style values in
 * `qumaVariables`, which the fields, the element sections and the sample page share; that's why an
 * edit is visible at once. `review` checks the colours, asks about missing images and hands copies
 * of everything to the review page. The brand that was passed in is never written to, so `reset`
 * can go back to it.
 */
import { Button } from "@mantine/core";
import { IconHelp } from "@tabler/icons-react";
import { observable, toJS } from "mobx";
import { Fragment } from "react";
import { device } from "@/base-models/device";
import { format } from "@/base-models/formatters";
import { showMessages } from "@/base-models/messages";
import { askUser } from "@/base-models/questions";
import { baselineOf } from "@/base-models/service/changes";
import { loadFont } from "@/framework/brand-font";
import { Component } from "@/framework/component";
import type { RecentColours } from "@/framework/elements/api/fields/color-picker";
import { field } from "@/framework/elements/api/fields/field";
import { FileInput, MB } from "@/framework/elements/api/fields/file-input";
import { SwitchField } from "@/framework/elements/api/fields/switch-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { PendingApproval } from "@/framework/elements/api/forms/pending-approval";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { unreadableColours } from "@/records/brand-colours";
import { nls as generic } from "@/resources/nls/generic";
import { ElementSections } from "../element-sections";
import { type Design, fetchDesign, oneBrand } from "../model";
import { styleName } from "../sections";
import { SizeField } from "../size-field";
import { nls as brand } from "../theme-labels.texts";
import { WeightField } from "../weight-field";
import styles from "./create-theme.module.css";
import { nls } from "./texts";

const { heading, labels } = brand;

/**
 * Every new brand starts from this one object, so it must only be copied, never changed.
 */
const blank: Design = { brandName: "", brandDescription: "", availableForSelection: false, styleAsset: {} };

/** The font's address and name are stored among the brand's style values. */
const fontUrl = "--base-font-url";
const fontFamily = "--base-font-family";

/**
 * Without a brand in the parameters, the form is for a new one.
 */
const createTheme = ({ params: { brand = blank }, dashboard }: ComponentParams<{ brand?: Design }>) => {
  const { brandId } = brand;
  // Pairs the brand as it was opened with a way to fetch the bank's present one, so that a change
  // by somebody else can be noticed. A new brand has nothing to compare with.
  const baseline = brandId ? baselineOf<Design | null>(brand, () => fetchDesign(brandId)) : undefined;
  // The record is observed only at its top level, so files stay plain `File` objects. The two font
  // variables are listed before the brand's own values: their fields then have a text to start
  // with, and stored values still win.
  return viewModel({
    isNew: !brand.brandId,
    record: observable({ ...brand, images: [] as File[] }, {}, { deep: false }),
    qumaVariables: observable({ [fontUrl]: "", [fontFamily]: "", ...brand.styleAsset } as Record<string, string>),
    selectedColors: observable([] as RecentColours),
    previewing: device.large,
    /** Increases when the form is reset, so that its fields don't show errors. */
    round: 0,
    explainImages() {
      dashboard.openRightPanel("help-box", {}, labels.brandLogo);
    },
    togglePreview() {
      this.previewing = !this.previewing;
    },
    reset() {
      // The images are emptied separately, since the field holds newly chosen files only.
      Object.assign(this.record, { ...brand, images: [] });
      // Goes through the names in use now, not those of the brand, so values added since opening
      // are emptied too. A main colour set on a new brand becomes "", for example. The object
      // itself must stay the same, because the sample page and the fields hold on to it.
      for (const name of Object.keys(this.qumaVariables)) this.qumaVariables[name] = (brand.styleAsset[name] as string) ?? "";
      // The number is the key of the fragment around the first two sections, so their fields are
      // mounted anew and forget their errors.
      this.round++;
    },
    async checkFont(address: string) {
      const family = this.qumaVariables[fontFamily];
      // The font is optional, so an empty address is no error.
      if (!address) return undefined;
      // The address may be entered before the name, so "brand" serves as the name until there is
      // one. Success gives undefined, which means no error; a failure becomes the message for the
      // field.
      return loadFont({ [fontUrl]: address, [fontFamily]: family || "brand" }).then(
        () => undefined,
        () => nls.invalidFont,
      );
    },
    /** Loads the font, so that the sample page uses it at once. Errors are shown at the font's address only. */
    async nameFont() {
      // Loads again because the font is registered by name. The result is dropped, or the same
      // error would appear at both fields.
      await this.checkFont(this.qumaVariables[fontUrl] ?? "");
      return undefined;
    },
    async review() {
      const pair = unreadableColours(this.qumaVariables);
      // Ends here at the first unreadable pair, before any question is asked. The message names
      // both colours as the form does, such as "Base Colors: Main Color".
      if (pair) return showMessages(null, [format(nls.unreadable, { text: styleName(pair.text), ground: styleName(pair.ground) })]);
      // The copies are plain objects, so later edits in the form don't reach the data under
      // review. `images` is taken out because the form holds a list, while the review gets a
      // single file.
      const { images, ...record } = toJS(this.record);
      // A new brand needs a file, as its field is required, so the question concerns updates. "No"
      // stays on the form; "Yes" goes on with `images` undefined, and the bank's images remain.
      if (!images.length && !(await askUser(heading.updateTheme, nls.noNewFile))) return;
      const data = { ...record, styleAsset: toJS(this.qumaVariables), images: images[0] };
      // The baseline goes along because the comparison happens later, when the brand is sent. On a
      // conflict the user is taken to the list of brands.
      await dashboard.loadComponent("review-theme", { data, baseline, onConflict: () => dashboard.loadComponent("theme-list") });
    },
  });
};

/** The form for designing a brand, next to a sample page that shows it at once. */
export default screen(
  createTheme,
  (vm) => (
    <div className={vm.previewing ? styles.beside : undefined}>
      <FormPage
        sendsNothing
        submit={vm.isNew ? generic.common.review : nls.update}
        onSubmit={vm.review}
        more={
          <>
            <Button variant="default" size="md" aria-pressed={vm.previewing} onClick={vm.togglePreview}>
              {nls.preview}
            </Button>
            <Button variant="default" size="md" onClick={vm.reset}>
              {nls.reset}
            </Button>
          </>
        }
      >
        {vm.record.brandId && <PendingApproval endpoint={[oneBrand, { brandId: vm.record.brandId }]} />}
        <Fragment key={vm.round}>
          <FormSection heading={heading.create}>
            <TextField label={labels.themeName} required maxLength={40} {...field(vm.record, "brandName")} />
            <TextField label={labels.themeDesc} maxLength={100} {...field(vm.record, "brandDescription")} />
            <SwitchField label={labels.userAvailable} {...field(vm.record, "availableForSelection")} />
          </FormSection>
          <FormSection heading={heading.logo}>
            <FileInput
              label={labels.brandLogo}
              types={["zip"]}
              help={!!vm.record.images[0] && format(nls.selected, { fileName: vm.record.images[0].name })}
              maxSize={5 * MB}
              required={vm.isNew && nls.noFile}
              {...field(vm.record, "images")}
            />
            <Button
              variant="subtle"
              className={styles.help}
              leftSection={<IconHelp size={18} />}
              title={labels.helpTitle}
              onClick={vm.explainImages}
            >
              {labels.help}
            </Button>
          </FormSection>
        </Fragment>
        <FormSection heading={heading.typo}>
          <TextField label={labels.baseFontUrl} check={vm.checkFont} {...field(vm.qumaVariables, fontUrl)} />
          <TextField
            label={labels.baseFontFamily}
            required={!!vm.qumaVariables[fontUrl] && nls.noFamily}
            check={vm.nameFont}
            {...field(vm.qumaVariables, fontFamily)}
          />
          <SizeField label={labels.fontSizeDetails} variable="--base-font-size-medium" qumaVariables={vm.qumaVariables} />
          <WeightField label={labels.fontWeights} variable="--base-font-weight-regular" qumaVariables={vm.qumaVariables} />
        </FormSection>
        <h2 className={styles.heading}>{heading.customizeBrand}</h2>
        <ElementSections qumaVariables={vm.qumaVariables} selectedColors={vm.selectedColors} />
      </FormPage>
      {vm.previewing && (
        <aside className={styles.preview}>
          <Component name="preview-theme" params={{ qumaVariables: vm.qumaVariables }} />
        </aside>
      )}
    </div>
  ),
  { heading: (vm) => (vm.isNew ? heading.saveTheme : heading.updateTheme) },
);
