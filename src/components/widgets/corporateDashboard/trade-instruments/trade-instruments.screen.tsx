/*
 * Shows the trade instruments that expire within a chosen number of days, as one tile for each
 * kind and a table for the chosen kind. Opening the screen or changing the duration runs opened,
 * which resets the choice and reads a summary from the bank. The summary becomes a fixed list of
 * tiles, from which the view draws both the navigation and the table. Clicking a tile only changes
 * chosen, so it needs no new request.
 */
import { NavLink } from "@mantine/core";
import { IconCertificate, IconPackageExport, IconPackageImport } from "@tabler/icons-react";
import { reading } from "@/base-models/calls/reading";
import { dayFromToday } from "@/base-models/dates";
import { formatCurrency, joinTexts } from "@/base-models/formatters";
import { baseService } from "@/base-models/service-base";
import type { Amount } from "@/base-models/values";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Table } from "@/framework/elements/api/display/table";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { screen, viewModel } from "@/framework/screen";
import { nls } from "./texts";
import styles from "./trade-instruments.module.css";

const { labels } = nls.tempradeInstrumentsDetails;

/**
 * One row of the table; the names of these members are also the keys of the columns.
 */
interface Instrument {
  referenceNo: string;
  amount: Amount;
  expiryDate: string;
}

/** The letters of credit and guarantees that expire soon. Kinds without any may be left out. */
interface Summary {
  /**
   * An absent count or list gets a default in tilesOf, but an absent total stays undefined: there
   * is no currency to show a zero in, so the tile leaves out the amount line.
   */
  importLCCount?: number;
  importLCTotalAmount?: Amount;
  importLetterOfCreditDTOs?: Instrument[];
  exportLCCount?: number;
  exportLCTotalAmount?: Amount;
  exportLetterOfCreditDTOs?: Instrument[];
  bankGuaranteeCount?: number;
  bankGuaranteeTotalAmount?: Amount;
  bankGuaranteeDTOs?: Instrument[];
}

/**
 * Returns the three tiles in a fixed order, even for kinds that the bank left out: an empty
 * summary gives three tiles with count 0 and no rows. The view model's chosen holds one of these
 * ids, so renaming an id means changing it there too.
 */
const tilesOf = (summary: Summary) => [
  {
    id: "import",
    label: labels.importLC,
    Icon: IconPackageImport,
    count: summary.importLCCount ?? 0,
    total: summary.importLCTotalAmount,
    instruments: summary.importLetterOfCreditDTOs ?? [],
  },
  {
    id: "export",
    label: labels.exportLC,
    Icon: IconPackageExport,
    count: summary.exportLCCount ?? 0,
    total: summary.exportLCTotalAmount,
    instruments: summary.exportLetterOfCreditDTOs ?? [],
  },
  {
    id: "guarantee",
    label: labels.guarantee,
    Icon: IconCertificate,
    count: summary.bankGuaranteeCount ?? 0,
    total: summary.bankGuaranteeTotalAmount,
    instruments: summary.bankGuaranteeDTOs ?? [],
  },
];

/**
 * The values are strings, like days in the view model, whose initial "10" has to be among them.
 * They become numbers only in fetchTradeInstruments.
 */
const durations = [
  { value: "10", label: labels.expiry10 },
  { value: "15", label: labels.expiry15 },
  { value: "30", label: labels.expiry30 },
];

async function fetchTradeInstruments(days: string) {
  // The bank expects a date instead of a number of days: "30" is sent as the date 30 days from
  // today.
  const summary: Summary = await baseService.fetchWidget({
    url: "tradefinance/summary",
    query: { expiryDate: dayFromToday(Number(days)) },
    mockedUrl: "design-dashboard/data/corporateDashboard/trade-instruments",
  });
  return tilesOf(summary);
}

/** Letters of credit and guarantees that expire soon. */
export default screen(
  () =>
    viewModel({
      days: "10",
      chosen: "import",
      tiles: reading(fetchTradeInstruments),
      // Runs when the screen opens and again when the user selects another duration. It takes the
      // duration from days, so the field has to store the new value before it calls this.
      opened() {
        // The choice doesn't survive a new duration: after looking at guarantees for 10 days,
        // selecting 30 days shows the import letters of credit.
        this.chosen = "import";
        return this.tiles.read(this.days);
      },
    }),
  (vm) => (
    <PageSection heading={labels.title}>
      <div className={styles.period}>
        <SelectField label={labels.selectDuration} required options={durations} {...field(vm, "days", () => vm.opened())} />
      </div>
      <Loaded reading={vm.tiles}>
        {(tiles) => {
          // A tile is found each time, because chosen starts as "import" and is only set to ids of
          // these same tiles.
          const tile = tiles.find(({ id }) => id === vm.chosen)!;
          // The table has the tile's id as its key, so another kind mounts a new table, and state
          // such as the current page isn't carried over from the kind before.
          return (
            <div className={styles.instruments}>
              <nav aria-label={labels.title}>
                {tiles.map(({ id, label, Icon, count, total }) => (
                  <NavLink
                    key={id}
                    component="button"
                    type="button"
                    leftSection={<Icon size={22} stroke={1.75} aria-hidden />}
                    label={label}
                    description={total && joinTexts([labels.totalAmount, formatCurrency(total.amount, total.currency)], " ")}
                    rightSection={<strong>{count}</strong>}
                    active={id === vm.chosen}
                    aria-current={id === vm.chosen ? "true" : undefined}
                    onClick={() => {
                      vm.chosen = id;
                    }}
                  />
                ))}
              </nav>
              <Table
                key={tile.id}
                label={labels.tradeList}
                rows={tile.instruments}
                empty={labels.noData}
                pageSize={5}
                columns={[
                  { key: "referenceNo", label: labels.referenceNo },
                  { key: "amount", label: labels.amount },
                  { key: "expiryDate", label: labels.expiryDate },
                ]}
              />
            </div>
          );
        }}
      </Loaded>
    </PageSection>
  ),
);
