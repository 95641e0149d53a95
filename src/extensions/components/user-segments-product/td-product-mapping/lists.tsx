/*
 * Shows the products that can be added above those already selected, with buttons to move the
 * marked ones or all of them. The component keeps only the marks and the current search result;
 * the selection itself belongs to the parent. Each move computes a complete new selection and
 * reports it through `onChange`, and the parent then passes both lists in again.
 */
import { Button } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { dayOf, getDate } from "@/base-models/dates";
import { format } from "@/base-models/formatters";
import type { Product } from "@/components/user-segments-product/products";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { SearchBox } from "@/framework/elements/api/display/search-box";
import { Table } from "@/framework/elements/api/display/table";
import styles from "./lists.module.css";
import { nls } from "./texts";

const texts = nls.productMapping;

interface Props {
  /** The products to choose from, without the chosen ones. */
  available: readonly Product[];
  selected: readonly Product[];
  onChange: (selected: Product[]) => void;
}

const columns = [
  { key: "name", label: nls.tableHeader.productName },
  {
    key: "expiryDate",
    label: nls.tableHeader.expiryDate,
    // Compares only the day, as text, which works because ISO dates sort chronologically. A
    // product that expires today isn't marked yet, and one without an expiry date stays blank.
    value: ({ expiryDate }: Product) => (expiryDate && dayOf(expiryDate) < getDate("ISO_DATE") ? [expiryDate, texts.expired] : expiryDate),
  },
] as const;

/** Two lists, one below the other, between which products can be moved. */
export const ProductLists = observer(({ available, selected, onChange }: Props) => {
  // Mirrors what the search box has found, as "Add all" moves only these products and not
  // everything available. It's empty until the box first reports, which keeps that button
  // disabled.
  const [found, setFound] = useState<readonly Product[]>([]);
  const [toAdd, setToAdd] = useState<Product[]>([]);
  // Must contain the same objects as `selected`, because taking products away compares objects and
  // not their IDs.
  const [toTake, setToTake] = useState<Product[]>([]);
  // Drops the marks in both lists with every move. Otherwise a product that was just added would
  // stay in `toAdd`, and pressing the button again would append it a second time.
  const change = (next: Product[]) => {
    setToAdd([]);
    setToTake([]);
    onChange(next);
  };
  const { common } = nls;
  // `next` is a function, so the new selection is computed at the click and not for every button
  // on each rendering.
  const move = (label: string, sign: string, disabled: boolean, next: () => Product[]) => (
    <Button variant="default" aria-label={label} disabled={disabled} onClick={() => change(next())}>
      <span className={styles.sign}>{sign}</span>
    </Button>
  );
  return (
    <>
      <PageSection heading={texts.ListofFixedPrd}>
        <SearchBox rows={available} searchFields={["name"]} searchBy={nls.tableHeader.productName} onFound={setFound}>
          {(found) => <Table label={texts.ListofFixedPrd} rows={found} columns={columns} selected={toAdd} onSelect={setToAdd} />}
        </SearchBox>
      </PageSection>
      <div className={styles.moves}>
        {move(common.add, common.movetoright, !toAdd.length, () => [...selected, ...toAdd])}
        {move(common.take, common.movetoleft, !toTake.length, () => selected.filter((product) => !toTake.includes(product)))}
        {move(common.addAll, common.movealltoright, !found.length, () => [...selected, ...found])}
        {move(common.takeAll, common.movealltoleft, !selected.length, () => [])}
      </div>
      <PageSection heading={texts.SelListofFixedPrd} caption={format(texts.selectedProducts, { count: selected.length })}>
        <Table label={texts.SelListofFixedPrd} rows={selected} columns={columns} selected={toTake} onSelect={setToTake} />
      </PageSection>
    </>
  );
});
