/*
 * Compares offers in a window, one column for each offer and one row for each label. The terms
 * come from the readings that the caller shares through `termsOf`, so those already known aren't
 * requested again. They are gathered once into a single reading, and removing an offer then only
 * hides its column. An offer can be removed only while there are more than two, so that a
 * comparison always keeps something to compare.
 */
import { Button, Group } from "@mantine/core";
import { useEffect, useState } from "react";
import { reading } from "@/base-models/calls/reading";
import { format } from "@/base-models/formatters";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { Modal } from "@/framework/elements/api/display/modal";
import type { Row } from "@/framework/elements/api/display/rows";
import { Table } from "@/framework/elements/api/display/table";
import { FormattedValue } from "@/framework/elements/api/display/value";
import type { ProductGroup } from "@/records/products";
import { openApplication } from "../catalogue";
import { type OfferTerms, type ProductOffer, readTerms } from "./offers";
import { nls } from "./texts";

interface Props {
  offers: readonly ProductOffer[];
  group: ProductGroup;
  termsOf: (offer: ProductOffer) => OfferTerms;
  /** Removes an offer from the comparison. */
  onRemove: (offer: ProductOffer) => void;
  onClose: () => void;
}

/** The terms of several offers side by side, with a button to apply for each. */
export function Comparison({ offers, group, termsOf, onRemove, onClose }: Props) {
  // The initializer runs once per opened window, so the reading keeps the offers that were chosen
  // at that moment. Creating it in each render would start over again and again.
  const [terms] = useState(() =>
    reading(async () => {
      // Requests the terms in parallel. The result keeps the order of `offers`, whichever answer
      // comes first.
      const all = await Promise.all(offers.map(async (offer) => ({ offer, rows: await readTerms(termsOf(offer)) })));
      // One offer without readable terms makes the whole result undefined, because a partial
      // comparison would mislead. An empty list of rows is truthy and doesn't count as a failure.
      return all.every(({ rows }) => rows) ? (all as Terms[]) : undefined;
    }),
  );
  // `void` drops the promise, since an effect may return nothing but a cleanup function.
  useEffect(() => void terms.read(), [terms]);
  return (
    <Modal title={nls.comparison} size="xl" onClose={onClose}>
      <Loaded reading={terms}>
        {(all) => {
          // Drops offers that were removed since the reading: if A, B and C were read and B was
          // removed, the columns are A and C.
          const chosen = all.filter(({ offer }) => offers.includes(offer));
          return <Table label={nls.comparison} rows={labelsOf(chosen)} columns={[feature, ...chosen.map(columnOf)]} pageSize={50} />;
        }}
      </Loaded>
      {offers.map((offer) => (
        <Group key={offer.offerId} mt="md">
          <CallButton onClick={() => openApplication({ ...group, selectedOfferId: offer.offerId })}>
            {format(nls.applyFor, { offer: offer.offerName })}
          </CallButton>
          {offers.length > 2 && (
            <Button variant="subtle" onClick={() => onRemove(offer)}>
              {format(nls.removeOffer, { offer: offer.offerName })}
            </Button>
          )}
        </Group>
      ))}
    </Modal>
  );
}

interface Terms {
  offer: ProductOffer;
  rows: readonly Row[];
}

/** Returns a row for each label that occurs in any of the offers. */
const labelsOf = (terms: readonly Terms[]) =>
  [...new Set(terms.flatMap(({ rows }) => rows.map(({ label }) => label)))].map((label) => ({ label }));

/** The cells are elements, so that the table can't be sorted: the rows stay in the bank's order. */
const feature = { key: "label", label: nls.feature, value: ({ label }: { label: string }) => <FormattedValue value={label} /> };

const columnOf = ({ offer: { offerId, offerName }, rows }: Terms) => ({
  key: offerId,
  label: offerName,
  // Shows a dash if this offer has no such term. `??` lets a value of 0 through.
  value: ({ label }: { label: string }) => <FormattedValue value={rows.find((row) => row.label === label)?.value ?? "–"} />,
});
