import { Button, Group } from "@mantine/core";
import { IconChevronDown, IconChevronsDown, IconChevronsUp, IconChevronUp } from "@tabler/icons-react";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import type { Product } from "@/components/user-segments-product/products";
import { getDate } from "@/framework/base-models/dates";
import { format } from "@/framework/base-models/formatters";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Table } from "@/framework/elements/api/display/table";
import { nls } from "./texts";

const texts = nls.productMapping;

interface Props {
  /** Those to choose from, without the chosen ones. */
  available: readonly Product[];
  selected: readonly Product[];
  onChange: (selected: Product[]) => void;
}

const columns = [
  { key: "name", label: nls.tableHeader.productName },
  {
    key: "expiryDate",
    label: nls.tableHeader.expiryDate,
    value: ({ expiryDate }: Product) =>
      expiryDate && expiryDate.slice(0, 10) < getDate("ISO_DATE") ? [expiryDate, texts.expired] : expiryDate,
  },
] as const;

/** Products move from one list to the other, which stands below it. */
export const ProductLists = observer(({ available, selected, onChange }: Props) => {
  const [toAdd, setToAdd] = useState<Product[]>([]);
  const [toTake, setToTake] = useState<Product[]>([]);
  const change = (next: Product[]) => {
    setToAdd([]);
    setToTake([]);
    onChange(next);
  };
  const move = (label: string, Icon: typeof IconChevronDown, disabled: boolean, next: () => Product[]) => (
    <Button variant="default" aria-label={label} disabled={disabled} onClick={() => change(next())}>
      <Icon aria-hidden size={18} />
    </Button>
  );
  return (
    <>
      <PageSection heading={texts.ListofFixedPrd}>
        <Table label={texts.ListofFixedPrd} rows={available} columns={columns} selected={toAdd} onSelect={setToAdd} />
      </PageSection>
      <Group justify="center" my="md">
        {move(nls.common.movetoright, IconChevronDown, !toAdd.length, () => [...selected, ...toAdd])}
        {move(nls.common.movetoleft, IconChevronUp, !toTake.length, () => selected.filter((product) => !toTake.includes(product)))}
        {move(nls.common.movealltoright, IconChevronsDown, !available.length, () => [...selected, ...available])}
        {move(nls.common.movealltoleft, IconChevronsUp, !selected.length, () => [])}
      </Group>
      <PageSection heading={texts.SelListofFixedPrd} caption={format(texts.selectedProducts, { count: selected.length })}>
        <Table label={texts.SelListofFixedPrd} rows={selected} columns={columns} selected={toTake} onSelect={setToTake} />
      </PageSection>
    </>
  );
});
