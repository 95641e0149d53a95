/*
 * Collects the collaterals that a company offers for a credit application, and lists those already
 * known next to them for reference. The view model first completes the payload's list, then hands
 * that same payload to the fields, so that edits go straight into the application. `create`
 * supplies both new entries and the defaults for stored ones, and `rowsOf` describes an entry in
 * the form's summary as well as in the segment's rows. The known collaterals are only displayed
 * and never copied into the payload.
 */
import { reading } from "@/base-models/calls/reading";
import { restoreEmpty } from "@/base-models/left-out";
import { localCurrency } from "@/base-models/money";
import { labelsFrom, type Option } from "@/framework/elements/api/display/options";
import { Rows } from "@/framework/elements/api/display/rows";
import { Table } from "@/framework/elements/api/display/table";
import { field } from "@/framework/elements/api/fields/field";
import { RowsField } from "@/framework/elements/api/fields/rows-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { type Application, segment } from "@/framework/elements/api/forms/segment";
import { type ComponentParams, viewModel } from "@/framework/screen";
import type { CreditApplication, OfferedCollateral } from "@/records/credit-applications";
import { nls as questions } from "../add-collateral.texts";
import { nls } from "../amend-facility.texts";
import { fetchCollaterals, fetchCollateralTypes } from "../collaterals";
import { entered } from "../request-fields";
import { AddCollateral } from "./add-collateral";

/**
 * Has two uses: it makes the row for a new collateral, and it lists the empty values for stored
 * ones that lack them. A field that is added to the form needs its empty value here too. The local
 * currency is looked up at each call.
 */
const create = (): OfferedCollateral => ({
  collateralType: "",
  collateralCurrency: localCurrency(),
  ownerEstimatedValue: null,
  collateralDescription: "",
  purposeOfCollateral: "",
  comments: "",
  collateralId: "",
  facilityId: "",
  facilityCollateralId: "",
  bankValue: "",
  parentId: "",
});

/**
 * Amount and currency are separate fields of a collateral, so they are joined here for `entered`,
 * which returns false as long as the amount is null. `types` is optional, as the labels may not be
 * there yet.
 */
const rowsOf = (collateral: OfferedCollateral, types?: readonly Option[]) => [
  { label: nls.type, value: collateral.collateralType, options: types },
  { label: nls.EstimatedValue, value: entered({ amount: collateral.ownerEstimatedValue, currency: collateral.collateralCurrency }) },
  { label: nls.purpose, value: collateral.purposeOfCollateral },
  { label: questions.comments, value: collateral.comments },
];

/** The collaterals for the credit: those that the bank already has, and new ones that the company offers. */
export default segment(
  ({ rootModel }: ComponentParams<object, Application<CreditApplication>>) => {
    const { payload } = rootModel.productData;
    // The list has to exist before the loop below, and `rows` later reads its length. Assigning it
    // to the payload makes added collaterals part of the application.
    payload.collaterals ??= [];
    // The result isn't used, so this relies on `restoreEmpty` filling each collateral in place.
    for (const collateral of payload.collaterals) restoreEmpty(collateral, create());
    // The cast holds because the list was set above. The party's ID is looked up when `known` is
    // read, not when the view model is created, and is undefined without demographics.
    return viewModel({
      payload: payload as { collaterals: OfferedCollateral[] },
      types: reading(fetchCollateralTypes),
      known: reading(() => fetchCollaterals(payload.partyDemographics?.partyId)),
    });
  },
  {
    reads: ["types", "known"],
    fields: ({ payload, types, known }) => (
      <>
        <FormSection help={nls.Yourexistingcollateralsarelistedbelowyoucanaddnewcollateralsifrequired}>
          <RowsField<OfferedCollateral>
            {...field(payload, "collaterals")}
            label={nls.AddCollaterals}
            hideLabel
            add={nls.AddCollaterals}
            words={{ edit: nls.edit, remove: nls.remove, added: questions.Add }}
            none={nls.noItemsToDisplay}
            newRow={create}
            summary={(collateral) => (
              <>
                <strong>{collateral.collateralDescription}</strong>
                <Rows rows={rowsOf(collateral, labelsFrom(types))} />
              </>
            )}
          >
            {(collateral) => <AddCollateral collateral={collateral} types={types} />}
          </RowsField>
        </FormSection>
        <Table
          label={nls.Collaterals}
          rows={known}
          columns={[
            { label: nls.CollateralId, key: "collateralCode" },
            { label: nls.collateraldescription, key: "collateralDescription" },
            { label: nls.CollateralAmount, key: "collateralValue" },
            { label: nls.AvailableAmount, key: "availableAmount" },
            { label: nls.RevisionDate, key: "revaluationDate" },
          ]}
        />
      </>
    ),
    // Each collateral gives a heading and four rows, so two of them give ten. An empty list still
    // gives one row, which says that there are none.
    rows: ({ payload: { collaterals }, types }) =>
      collaterals.length
        ? collaterals.flatMap((collateral) => [{ heading: collateral.collateralDescription }, ...rowsOf(collateral, labelsFrom(types))])
        : [{ label: nls.Collaterals, value: nls.noItemsToDisplay }],
  },
);
