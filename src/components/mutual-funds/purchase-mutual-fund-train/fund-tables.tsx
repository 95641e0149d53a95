/*
 * Shows one list of funds at a time, under tabs taken from the keys of nls.lists. The chosen tab
 * is local state, and its key goes to a table that fetches the funds of that list. Each row offers
 * one purchase action per order type of the view model, and choosing one hands the scheme and type
 * to vm.buy.
 */
import { Text } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { format, formatDate } from "@/base-models/formatters";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { toSelectOption } from "@/framework/elements/api/display/options";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Table } from "@/framework/elements/api/display/table";
import { NavBar } from "@/framework/elements/api/links/nav-bar";
import type { ListedScheme } from "@/records/mutual-funds";
import { fetchFundTable } from "../orders/model";
import { nls as shared } from "../orders/order.texts";
import { Rating } from "../price";
import { nls } from "./texts";
import type { PurchaseViewModel } from "./view-model";

type List = keyof typeof nls.lists;

/** Lists of recommended and popular funds, which can be bought from there. */
export const FundTables = observer(({ vm }: { vm: PurchaseViewModel }) => {
  const [list, setList] = useState<List>("RECOMMENDED");
  return (
    <PageSection>
      <p>{nls.listsText}</p>
      <NavBar
        label={nls.tabs}
        options={(Object.keys(nls.lists) as List[]).map((id) => ({ id, label: nls.lists[id] }))}
        value={list}
        onChange={setList}
      >
        <FundTable key={list} vm={vm} list={list} />
      </NavBar>
    </PageSection>
  );
});

/**
 * The keys of the texts decide which return columns exist and their order, so each must also be a
 * member of schemeReturns.
 */
const periods = Object.keys(nls.periods) as (keyof typeof nls.periods)[];

const FundTable = observer(({ vm, list }: { vm: PurchaseViewModel; list: List }) => {
  // The fetch closes over `list`. The parent's key={list} remounts this component when the tab
  // changes, so a new list starts with a fresh reading and fresh table state.
  const funds = useReading(() => fetchFundTable(list));
  // Until the types have a value this is empty, and the rows have no purchase actions.
  const types = (vm.types.value ?? []).map(toSelectOption);
  return (
    <>
      <Text size="sm" ta="end">
        {nls.returns}
      </Text>
      <Table<ListedScheme>
        label={nls.lists[list]}
        rows={funds}
        pageSize={5}
        columns={[
          { key: "schemeName", label: shared.schemeName },
          { key: "fundRating", label: nls.rating, value: ({ fundRating }) => <Rating value={fundRating} /> },
          { key: "startDate", label: nls.date, value: ({ startDate }) => startDate && format(nls.begun, { date: formatDate(startDate) }) },
          { key: "nav", label: nls.latestPrice },
          ...periods.map((period) => ({
            key: period,
            label: nls.periods[period],
            decimals: 2,
            // Because of ||, a numeric 0 shows the same text as a missing return.
            value: ({ schemeReturns }: ListedScheme) => schemeReturns?.[period] || nls.none,
          })),
        ]}
        actions={(scheme) =>
          types.map(({ value, label }) => ({
            label: format(nls.buy, { type: label }),
            onClick: () => vm.buy(scheme, String(value)),
          }))
        }
      />
    </>
  );
});
