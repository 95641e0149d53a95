/*
 * Shows one collateral, either the one given as a parameter or one chosen on the screen. Opening
 * requests the types, then either the collateral or the list to choose from. A later choice goes
 * through `read` too, so both ways fill the same reading. `isGiven` is fixed when the view model
 * is created, which keeps the selection field visible after a choice has filled `collateralId`.
 */
import { reading } from "@/base-models/calls/reading";
import { bidi } from "@/base-models/formatters";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { labelsFrom, optionsFrom } from "@/framework/elements/api/display/options";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { BackTo } from "../back-to";
import { nls } from "../collateral-overview.texts";
import { type CollateralRecord, fetchCollateral, fetchCollaterals, fetchCollateralTypes } from "../collaterals";
import { CollateralIdDetails } from "./collateral-id-details";

/** Shows a collateral. If the screen is opened without one, the user chooses it here. */
export default screen(
  ({ params: { collateralId = "" } }: ComponentParams<{ collateralId?: string }>) =>
    viewModel({
      collateralId,
      isGiven: !!collateralId,
      collaterals: reading(fetchCollaterals),
      collateral: reading(fetchCollateral as (collateral: string) => Promise<CollateralRecord>),
      types: reading(fetchCollateralTypes),
      opened() {
        // Its result isn't returned, so what `opened` returns depends on the collateral or the
        // list, not on the types.
        this.types.read();
        // The list isn't requested here, as the selection field that needs it is hidden.
        if (this.collateralId) return this.read();
        return this.collaterals.read();
      },
      // With an empty `collateralId`, this only clears the details.
      read() {
        this.collateral.clear(); // otherwise, the previous collateral's details would be shown under the new name
        return this.collateralId ? this.collateral.read(this.collateralId) : undefined;
      },
    }),
  (vm) => (
    <>
      {!vm.isGiven && (
        <FormSection>
          <SelectField
            label={nls.chooseCollateral}
            required
            options={optionsFrom(vm.collaterals, (all) =>
              all.map(({ collateralCode, collateralDescription }) => ({
                value: collateralCode,
                label: bidi`${collateralCode} – ${collateralDescription}`,
              })),
            )}
            {...field(vm, "collateralId", vm.read)}
          />
        </FormSection>
      )}
      {vm.collateralId && (
        <Loaded reading={vm.collateral}>
          {(collateral) => <CollateralIdDetails collateral={collateral} types={labelsFrom(vm.types)} />}
        </Loaded>
      )}
      <BackTo to="collateral-overview" />
    </>
  ),
  { heading: nls.collateralDetails },
);
