/*
 * Offers the filter for the collateral list in a popover. The fields write straight into the
 * caller's `criteria`, and the two callbacks decide when these take effect or are emptied. The
 * type of search determines the fields: none without a type, the group's number for groups,
 * otherwise the collateral's number and type. Both amount ranges appear with each type.
 */
import { observer } from "mobx-react-lite";
import type { Reading } from "@/base-models/calls/reading";
import { localCurrency } from "@/base-models/money";
import { type Option, optionsOf } from "@/framework/elements/api/display/options";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormPopover } from "@/framework/elements/api/forms/form-popover";
import { nls as generic } from "@/resources/nls/generic";
import { nls } from "../collateral-overview.texts";
import { RangeFields } from "../range-fields";
import type { CollateralCriteria, SearchType } from "./search";

/**
 * Keyed by `SearchType`, so a new type of search doesn't compile until it has a label here.
 */
const searches: Record<SearchType, string> = {
  ByCollateralGroup: nls.ByCollateralGroup,
  ByCollateral: nls.ByCollateral,
  ByNonCollateralGroup: nls.ByNonCollateralGroup,
};

interface Props {
  /** An observable record. */
  criteria: CollateralCriteria;
  types: Reading<readonly Option[]>;
  /**
   * Gets no values, as the entries are already in `criteria`.
   */
  onApply: () => void;
  /**
   * Has to empty `criteria` in place, since the fields are bound to that record.
   */
  onReset: () => void;
}

/** The filter for collaterals and their groups. */
export const CollateralSearch = observer(({ criteria, types, onApply, onReset }: Props) => {
  // Another type of search hides fields but doesn't clear them. A group number entered before
  // stays in `criteria`; `isFound` ignores it unless the search is by group.
  const byGroup = criteria.searchType === "ByCollateralGroup";
  return (
    <FormPopover label={nls.structure.applyFilter} title={nls.structure.applyFilter} onSubmit={onApply} onReset={onReset}>
      <SelectField label={generic.common.search} options={optionsOf(searches)} {...field(criteria, "searchType")} />
      {criteria.searchType && (
        <>
          {byGroup ? (
            <TextField label={nls.groupID} {...field(criteria, "groupID")} />
          ) : (
            <>
              <TextField label={nls.collateralID} {...field(criteria, "collateralID")} />
              <SelectField label={nls.CollateralType} options={types} {...field(criteria, "CollateralType")} />
            </>
          )}
          <RangeFields
            label={byGroup ? nls.Group_Amount_Range : nls.Collateral_Amount}
            currency={localCurrency()}
            from={field(criteria, "from")}
            to={field(criteria, "to")}
          />
          <RangeFields
            label={nls.Available_Amount_Range}
            currency={localCurrency()}
            from={field(criteria, "availableFrom")}
            to={field(criteria, "availableTo")}
          />
        </>
      )}
    </FormPopover>
  );
});
