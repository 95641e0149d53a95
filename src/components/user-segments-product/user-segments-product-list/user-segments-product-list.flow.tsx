/*
 * Maps products to a segment of users, with minimum and maximum amounts, in a form that is
 * reviewed before it is sent. While no segment is chosen, a table lists the segments with the
 * number of their products. Opening one there, or choosing it in the fields, loads its stored
 * mapping, whose rows then become the editable ones. On submission the rows turn into a request
 * that carries the version of the stored mapping, which decides between adding and updating.
 */
import { observable } from "mobx";
import { reading } from "@/base-models/calls/reading";
import { unlessLate } from "@/base-models/calls/unless-late";
import { dayOf, getDate } from "@/base-models/dates";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { optionsOf } from "@/framework/elements/api/display/options";
import { Rows } from "@/framework/elements/api/display/rows";
import { Table } from "@/framework/elements/api/display/table";
import { AmountInput } from "@/framework/elements/api/fields/amount-input";
import { field } from "@/framework/elements/api/fields/field";
import { openRowsOf } from "@/framework/elements/api/fields/open-rows";
import { RowsField } from "@/framework/elements/api/fields/rows-field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import type { SegmentProductMapping } from "@/records/deposits";
import { fetchUserSegments, fetchUserTypes } from "@/records/roles";
import { mappingNames, mappingRows, type Row, rowsFor } from "../mapping-review";
import { fetchMappedProducts, mappingsOf, productList, saveMapping } from "../products";
import { nls } from "./texts";

const texts = nls.productMapping;

/** Lists the segments of all types of users, with the number of products mapped to each unless it can't be read in time. */
async function fetchSegmentRows(productType: string) {
  const types = await fetchUserTypes();
  // Segments are read separately for each type of user, so every row can remember the type it came
  // from. The lists are flattened afterwards.
  const segments = await Promise.all(
    types.map(async ({ value: userType, label: type }) =>
      (await fetchUserSegments(userType)).map(({ value: segment, label: name }) => ({ userType, type, segment, name })),
    ),
  );
  // The counts are read at the same time, each with its own time limit, so one slow segment
  // doesn't hold up the table for long. A segment without a mapping counts 0, which differs from a
  // count that came too late.
  return Promise.all(
    segments.flat().map(async (row) => ({
      ...row,
      count: await unlessLate(async () => (await fetchMappedProducts(row.segment, productType))?.productIds?.length ?? 0),
    })),
  );
}

/**
 * A product counts as expired from the day after its expiry date: the comparison is strict, so one
 * that expires today is still active. A product without an expiry date is active too.
 */
const ProductSummary = ({ row: { name, expiryDate, currency, least, most } }: { row: Row }) => (
  <Rows
    rows={[
      { label: nls.tableHeader.productName, value: name, main: true },
      { label: nls.tableHeader.expiryDate, value: expiryDate ?? texts.notAvailable },
      { label: nls.tableHeader.currency, value: currency },
      { label: nls.tableHeader.minAmount, value: { amount: least ?? 0, currency } },
      { label: nls.tableHeader.maxAmount, value: { amount: most ?? 0, currency } },
      {
        label: nls.tableHeader.status,
        value: expiryDate && dayOf(expiryDate) < getDate("ISO_DATE") ? texts.statuses.expired : texts.statuses.active,
      },
    ]}
  />
);

/**
 * The amounts start as null, not 0, so that the required fields count as unfilled until a product
 * or the user supplies them.
 */
const newRow = (): Row => ({ productId: "", name: "", currency: "", least: null, most: null });

/** Sets which products a segment of users can choose from, and their minimum and maximum amounts. */
export default flow({
  transactionName: nls.header.productMapping,
  banner: nls.common.initiateHeader,
  buttons: { review: nls.button.mapProducts },
  initialValues: () => ({
    module: "TD" as SegmentProductMapping["productType"],
    userType: "",
    segment: "",
    rows: [] as Row[],
    userTypes: reading(fetchUserTypes),
    segments: reading(fetchUserSegments),
    mapped: reading(fetchSegmentRows),
    known: reading(async (segment: string, productType: SegmentProductMapping["productType"]) => {
      // The products are needed even if nothing is stored yet, because they are the options for
      // new rows.
      const [stored, products] = await Promise.all([fetchMappedProducts(segment, productType), productList(productType)]);
      // The product type goes last so that the requested one applies, whatever the stored mapping
      // contains.
      return { stored, products, rows: stored ? await rowsFor({ ...stored, productType }) : [] };
    }),
  }),
  // Starts reading the table for the initial module but returns just the reading of the user
  // types, so opening doesn't wait for all the counts.
  opened({ userTypes, mapped, module }) {
    mapped.read(module);
    return userTypes.readOnce();
  },
  // The address contains the segment, so there is no endpoint until one is chosen.
  endpoint: ({ segment }) => segment && [mappingsOf, { category: segment }],
  fields: (entered) => {
    // Brings the form in line with the chosen module and segment. It runs when either field
    // changes and when a segment is opened from the table. The previous mapping is cleared first,
    // so that its products aren't offered while the next ones load.
    const view = async () => {
      entered.known.clear();
      openRowsOf(entered).delete("rows"); // the open row belonged to the previous segment
      // Without a segment the table is on display, and its counts depend on the module, so they
      // are read again.
      if (!entered.segment) return void entered.mapped.read(entered.module);
      await entered.known.readValue(entered.segment, entered.module);
      // Replaces the rows even if the reading gave no value. Otherwise the previous segment's
      // products would stay and could be sent for this one.
      entered.rows = entered.known.value?.rows ?? [];
    };
    // Segments belong to a type of user, so a new type discards both the chosen segment and the
    // list of the former type before the matching list is read.
    const chooseType = (userType: string) => {
      entered.segment = "";
      entered.segments.clear();
      if (userType) entered.segments.read(userType);
    };
    return (
      <>
        <FormSection>
          <SelectField
            label={texts.productModuleLabel}
            required
            options={optionsOf(texts.productModule)}
            {...field(entered, "module", view)}
          />
          <SelectField label={texts.userType} required options={entered.userTypes} {...field(entered, "userType", chooseType)} />
          {entered.userType && (
            <SelectField label={texts.userSegment} required options={entered.segments} {...field(entered, "segment", view)} />
          )}
        </FormSection>
        {!entered.segment && (
          <Table
            label={texts.segmentTable}
            rows={entered.mapped}
            columns={[
              { key: "name", label: nls.tableHeader.userSegments },
              { key: "type", label: nls.tableHeader.userType },
              { key: "count", label: nls.tableHeader.products },
            ]}
            onOpen={({ userType, segment }) => {
              // The order matters: chooseType resets the segment, so the segment is set after it,
              // and view comes last because it loads the mapping of whichever segment is set by
              // then.
              entered.userType = userType;
              chooseType(userType);
              entered.segment = segment;
              return view();
            }}
          />
        )}
        {entered.segment && (
          <Loaded reading={entered.known} needed>
            {({ products }) => (
              <FormSection>
                <RowsField<Row>
                  label={nls.tableHeader.products}
                  required={texts.message.mapProductMapped}
                  newRow={() => observable(newRow())}
                  unique={({ productId }) => productId}
                  summary={(row) => <ProductSummary row={row} />}
                  {...field(entered, "rows")}
                >
                  {(row) => (
                    <>
                      <SelectField
                        label={nls.tableHeader.productName}
                        required
                        options={products.map(({ productId, name }) => ({ value: productId, label: name }))}
                        {...field(row, "productId", (id) => {
                          // A new product replaces everything derived from the former one,
                          // including amounts the user has typed. If 50,000 was entered as the
                          // minimum, the new product's usual minimum takes its place. The name and
                          // expiry date are copied into the row because its summary shows them.
                          const product = products.find(({ productId }) => productId === id);
                          const [usual] = product?.amountParameters ?? [];
                          row.name = product?.name ?? "";
                          row.currency = usual?.currency ?? "";
                          row.expiryDate = product?.expiryDate;
                          // Without usual amounts the fields become empty, so the user has to
                          // enter them.
                          row.least = usual?.minAmount.amount ?? null;
                          row.most = usual?.maxAmount.amount ?? null;
                        })}
                      />
                      <AmountInput label={nls.tableHeader.minAmount} required currency={row.currency} keepAmount {...field(row, "least")} />
                      <AmountInput
                        label={nls.tableHeader.maxAmount}
                        required
                        min={row.least}
                        currency={row.currency}
                        keepAmount
                        {...field(row, "most")}
                      />
                    </>
                  )}
                </RowsField>
              </FormSection>
            )}
          </Loaded>
        )}
      </>
    );
  },
  record: ({ known }) => known,
  // Builds the mapping to send. Names and expiry dates are left out, as the review looks them up
  // again by product ID.
  request({ module, segment, rows, known }): SegmentProductMapping {
    const money = (amount: number | null, currency: string) => ({ amount: amount ?? 0, currency });
    // The version comes from the mapping loaded for this segment. If none was stored it is
    // undefined and saveMapping adds the mapping; with any number, even 0, it updates.
    return {
      userSegmentId: segment,
      productType: module,
      version: known.value?.stored?.version,
      productIds: rows.map(({ productId, currency, least, most }) => ({
        productId,
        minAmount: money(least, currency),
        maxAmount: money(most, currency),
      })),
    };
  },
  reviewData: mappingNames,
  // Reads the mapping now stored for the same segment and product type, or null if there is none.
  before: ({ userSegmentId, productType }) => fetchMappedProducts(userSegmentId, productType),
  rows: mappingRows,
  send: saveMapping,
});
