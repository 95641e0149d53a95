/*
 * Shows the offered brands as radio buttons with small previews, and lets the user apply one or
 * return to the default. The view model keeps the brand that the page uses apart from the one that
 * is selected, and the buttons depend on comparing them. Both actions first change the mapping at
 * the bank and then normally restart the app, so the new look comes from a fresh load and not from
 * changes to this page.
 */
import { Group, Radio } from "@mantine/core";
import { reading } from "@/base-models/calls/reading";
import { forConfirmation } from "@/base-models/calls/unless-late";
import { showMessages } from "@/base-models/messages";
import { switchPage } from "@/base-models/page";
import { currentBrand } from "@/framework/brand";
import { Component } from "@/framework/component";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { clickGuard } from "@/framework/elements/api/calls/click-guard";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { EmptyState } from "@/framework/elements/api/display/empty-state";
import { StatusBadge } from "@/framework/elements/api/display/status-badge";
import { screen, viewModel } from "@/framework/screen";
import { mainModel } from "@/framework/view-model/main-model";
import { Brands } from "../branded";
import { nls } from "../preview-brand.texts";
import { createMapping, deleteMapping, fetchBrands } from "./model";
import styles from "./preview-brand-list.module.css";

/** Reloads the app to apply its new look, and returns to this screen. */
const startAgain = () => switchPage({ homeModule: "security", homeComponent: "side-menu", sideMenuOption: "themes" }, true);

/**
 * `current` changes only when the screen opens, while `chosen` follows the radio buttons. Apply is
 * disabled while they are equal, for example right after opening.
 */
const previewBrandList = () =>
  viewModel({
    /** The ID of the page's brand. Empty for the standard look. */
    current: "",
    chosen: "",
    brands: reading(fetchBrands),

    async opened() {
      // A page without a brand has no ID. The empty string then matches no offered brand, so no
      // radio button is checked and Revert is disabled.
      const { brandId = "" } = await currentBrand;
      this.current = brandId;
      this.chosen = brandId;
      await this.brands.read();
    },
    brandSelected(brandId: string) {
      this.chosen = brandId;
    },
    async applyBrand() {
      // The reload must wait for the mapping to be stored, or the app could start again with the
      // old brand. If the call fails, no reload happens.
      await createMapping(this.chosen);
      startAgain();
    },
    /**
     * Removes the user's own choice. The bank doesn't say whether there was one, so the page's brand is compared with the one that remains.
     */
    async revertToDefault() {
      await deleteMapping();
      // `currentBrand` still describes the page as it was loaded, so the brand has to be fetched
      // again, and only after the deletion is done.
      const left = await forConfirmation(mainModel.fetchCurrentBrand);
      // If the page uses brand A and A still remains, a reload would change nothing, so a message
      // appears instead. If B, no brand or no result comes back, the app restarts.
      if (this.current && left?.assetDTO?.brandId === this.current) showMessages(null, [nls.isDefault], "INFO");
      else startAgain();
    },
  });

/** Lets users choose the look of their app. They can also leave a brand that is no longer offered. */
export default screen(
  previewBrandList,
  (vm) => (
    <Loaded reading={vm.brands}>
      {(brands) => (
        <Brands>
          {brands.length ? (
            <fieldset className={styles.brands}>
              <legend>{nls.informationHeaderText}</legend>
              {brands.map(({ brandId, brandName, styleAsset }) => (
                <label key={brandId} htmlFor={`brand-${brandId}`} className={styles.brand}>
                  <Component name="preview-brand" params={{ styleAsset }} />
                  <span className={styles.name}>
                    <Radio
                      id={`brand-${brandId}`}
                      name="brand"
                      checked={vm.chosen === brandId}
                      onChange={() => vm.brandSelected(brandId)}
                    />
                    {brandName}
                    {vm.current === brandId && <StatusBadge kind="good">{nls.applied}</StatusBadge>}
                  </span>
                </label>
              ))}
            </fieldset>
          ) : (
            <EmptyState title={nls.none} />
          )}
          <Group mt="lg">
            {brands.length > 0 && (
              <CallButton size="md" disabled={vm.chosen === vm.current} onClick={vm.applyBrand} {...clickGuard}>
                {nls.apply}
              </CallButton>
            )}
            {(brands.length > 0 || vm.current) && (
              <CallButton size="md" variant="default" disabled={!vm.current} onClick={vm.revertToDefault} {...clickGuard}>
                {nls.revertToDefault}
              </CallButton>
            )}
          </Group>
        </Brands>
      )}
    </Loaded>
  ),
  { heading: nls.heading },
);
