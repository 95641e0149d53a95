/*
 * Draws a sample page with typical elements, styled by the values of the brand being edited. The
 * view model holds that record together with the page's own small state: the sample text, the
 * selected option and the window that is open. Windows are drawn in a portal, outside the page's
 * own branded element, so they get a second one with the same values. Nothing here is sent to the
 * bank.
 */
import { Anchor, Button, Drawer, Group, Modal, Portal, SegmentedControl } from "@mantine/core";
import { observable } from "mobx";
import { format } from "@/base-models/formatters";
import { loadFont } from "@/framework/brand-font";
import modal from "@/framework/elements/api/display/modal.module.css";
import { optionsOf } from "@/framework/elements/api/display/options";
import { OutcomeBanner } from "@/framework/elements/api/display/outcome-banner";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { Table } from "@/framework/elements/api/display/table";
import { field } from "@/framework/elements/api/fields/field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import review from "@/framework/elements/api/forms/review.module.css";
import { NavBar } from "@/framework/elements/api/links/nav-bar";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import type { BrandStyles } from "@/records/brands";
import { nls as generic } from "@/resources/nls/generic";
import { Branded, Brands } from "../branded";
import styles from "./preview-theme.module.css";
import { nls } from "./texts";

/**
 * The IDs count from 1, so the label at index 0 becomes the row with ID "1".
 */
const departments = optionsOf(nls.departments).map(({ label }, at) => ({ id: `${at + 1}`, name: label }));
/**
 * The navigation bar and the segmented control both use this list. The bar needs `id` where the
 * list has `value`, so it maps the entries.
 */
const options = optionsOf(nls.options);

/**
 * `values` must remain the record that the editors change; a copy would cut the sample page off
 * from their edits. `sample` is an object because the text field is bound to an object and a key.
 * `shown` is one field for three windows, so at most one is open, and the empty string means none.
 */
const previewTheme = ({ params }: ComponentParams<{ qumaVariables: BrandStyles }>) =>
  viewModel({
    values: params.qumaVariables,
    sample: observable({ text: "" }),
    chosen: "one" as keyof typeof nls.options,
    shown: "" as "" | "modal" | "alert" | "overlay",
    opened() {
      // Only a brand with its own font address needs loading. The page doesn't wait for the font,
      // and a failure is ignored, so the sample still appears, just without that font.
      if (this.values["--base-font-url"]) loadFont(this.values).catch(() => {});
    },
    // The drawer and the dialog share this handler. Clearing `shown` removes the portal with
    // everything in it.
    close() {
      this.shown = "";
    },
    /** Returns the size that the brand sets, or else that of the standard look. */
    sizeOf(name: string, standard: number) {
      // Only a missing value falls back to the standard. Without "--menu-font-size" the menu row
      // shows 0.875; with a value of 1 it shows 1.
      return format(nls.size, { size: this.values[name] ?? standard, unit: "rem" });
    },
  });

/** A sample page in the look of the brand that is being designed. It shows every change at once. */
export default screen(previewTheme, (vm) => (
  <Brands>
    <Branded styles={vm.values} className={`preview-theme-container ${styles.page}`}>
      <header className={styles.header}>
        <strong>{nls.heading}</strong>
        <span>{nls.home}</span>
        <span>{nls.aboutUs}</span>
      </header>
      <div className={styles.content}>
        <PageSection heading={nls.formHeader}>
          <TextField label={nls.labelColor} placeholder={nls.inputProperties} {...field(vm.sample, "text")} />
          <p>
            <Anchor component="button" type="button">
              {nls.anchorColor}
            </Anchor>
          </p>
          <p>{nls.fontColor}</p>
          <small>{nls.paragraph}</small>
        </PageSection>
        <PageSection>
          <dl className={styles.buttons}>
            {(["primary", "secondary", "tertiary", "help"] as const).map((kind) => (
              <div key={kind}>
                <dt>
                  <Button variant={variants[kind]} className={kind === "help" ? styles.help : undefined}>
                    {nls.buttons[kind]}
                  </Button>
                </dt>
                <dd>{nls.properties[kind]}</dd>
              </div>
            ))}
          </dl>
        </PageSection>
        <PageSection>
          <Rows
            rows={[
              { label: nls.fontName, value: vm.values["--base-font-family"] || "system-ui" },
              { label: nls.headerFontSize, value: vm.sizeOf("--header-font-size", 1.125) },
              { label: nls.menuFontSize, value: vm.sizeOf("--menu-font-size", 0.875) },
              { label: nls.buttonFontSize, value: vm.sizeOf("--base-font-size-default", 0.875) },
            ]}
          />
        </PageSection>
        <OutcomeBanner title={nls.confirmation}>{nls.confirmationMessage}</OutcomeBanner>
        <OutcomeBanner outcome="failed" title={nls.error}>
          {nls.errorMessage}
        </OutcomeBanner>
        <p className={review.banner}>{nls.review}</p>
        <NavBar
          label={nls.navBar}
          options={options.map(({ value, label }) => ({ id: value, label }))}
          value={vm.chosen}
          onChange={(chosen) => {
            // The segmented control below reads and sets the same field, so a choice in either one
            // moves both.
            vm.chosen = chosen;
          }}
        />
        <SegmentedControl
          aria-label={nls.buttonSet}
          data={options}
          value={vm.chosen}
          onChange={(chosen) => {
            vm.chosen = chosen;
          }}
          fullWidth
        />
        <Table
          label={nls.table}
          rows={departments}
          columns={[
            { key: "id", label: nls.departmentId },
            { key: "name", label: nls.departmentName },
          ]}
        />
        <Group>
          {(["modal", "alert", "overlay"] as const).map((kind) => (
            <Button
              key={kind}
              variant="default"
              onClick={() => {
                // The kind both opens a window and decides its form: "overlay" gives a drawer,
                // while "modal" and "alert" give a dialog with different texts and classes.
                vm.shown = kind;
              }}
            >
              {openers[kind]}
            </Button>
          ))}
        </Group>
      </div>
      <footer className={styles.footer}>{nls.footer}</footer>
    </Branded>
    {vm.shown && (
      <Portal>
        <Branded styles={vm.values}>
          {vm.shown === "overlay" ? (
            <Drawer {...inside} onClose={vm.close} title={nls.heading} position="right">
              {nls.paragraph}
            </Drawer>
          ) : (
            <Modal
              {...inside}
              onClose={vm.close}
              title={vm.shown === "modal" ? nls.modal : nls.showAlert}
              classNames={{ title: modal.title, content: vm.shown === "alert" ? modal.alert : undefined }}
            >
              {vm.shown === "modal" ? nls.modalText : nls.alertText}
            </Modal>
          )}
        </Branded>
      </Portal>
    )}
  </Brands>
));

/**
 * Constants from here on are declared after the screen but read only when it renders, by which
 * time the module has been evaluated. Reading them while the module loads, above this line, would
 * throw. Tertiary and help share a variant, and only the extra class on help tells them apart.
 */
const variants = { primary: "filled", secondary: "default", tertiary: "subtle", help: "subtle" };
/**
 * The keys must cover each kind of window that `shown` can name, since the buttons look up their
 * labels here.
 */
const openers = { modal: nls.showModal, alert: nls.showAlert, overlay: nls.showOverlay };

/** Keeps a window of the sample page inside an element with the brand's look. */
const inside = {
  opened: true,
  withinPortal: false,
  closeButtonProps: { "aria-label": generic.common.closeDialog },
};
