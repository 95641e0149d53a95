/*
 * Shows a fund's key figures above a set of tabs, each with its own reading. The scheme and the
 * snapshot are read at the start, as the snapshot is the first tab; the others are read when their
 * tab is chosen. The scheme also supplies the currency and the fund's name to two of the tabs.
 */
import type { ReactNode } from "react";
import { reading } from "@/base-models/calls/reading";
import { field } from "@/framework/elements/api/fields/field";
import { NavBar } from "@/framework/elements/api/links/nav-bar";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { fetchFundScheme } from "@/records/mutual-funds";
import { FundInfoBar } from "./fund-info-bar";
import { HowToInvest } from "./how-to-invest";
import { fetchInvestmentDetails, fetchSchemePerformance, fetchSchemePortfolio, readSnapshot } from "./model";
import { PerformanceTable } from "./performance-table";
import { Portfolio } from "./portfolio";
import { SnapshotPart } from "./snapshot-part";
import { nls } from "./texts";

type Part = keyof typeof nls.parts;

const fundInformation = ({ rootModel: { schemeCode } }: ComponentParams<object, { schemeCode: string }>) =>
  viewModel({
    scheme: reading(() => fetchFundScheme(schemeCode)),
    part: "snapshot" as Part,
    snapshot: reading(() => readSnapshot(schemeCode)),
    performance: reading(() => fetchSchemePerformance(schemeCode)),
    howToInvest: reading(() => fetchInvestmentDetails(schemeCode)),
    portfolio: reading(() => fetchSchemePortfolio(schemeCode)),
    // Works because the readings above have the same names as the parts: choosing "portfolio"
    // reads this.portfolio. A new part therefore needs a reading of the same name.
    chosen() {
      this[this.part].read();
    },
  });

type ViewModel = ReturnType<typeof fundInformation>;

/**
 * The Record type makes the compiler demand an entry for every part. The order of the entries is
 * also the order of the tabs.
 */
const parts: Record<Part, (vm: ViewModel) => ReactNode> = {
  snapshot: ({ snapshot }) => <SnapshotPart snapshot={snapshot} />,
  performance: ({ performance }) => <PerformanceTable performance={performance} />,
  // The scheme is a separate reading and may have no value yet, so the currency can be undefined.
  howToInvest: ({ howToInvest, scheme }) => <HowToInvest details={howToInvest} currency={scheme.value?.nav.currency} />,
  portfolio: ({ portfolio, scheme }) => <Portfolio lines={portfolio} schemeName={scheme.value?.schemeName} />,
};

/** Detailed information about a fund, in a panel next to an order. */
export default screen(
  fundInformation,
  (vm) => (
    <>
      <FundInfoBar scheme={vm.scheme} />
      <NavBar
        label={nls.bar.description}
        options={(Object.keys(parts) as Part[]).map((id) => ({ id, label: nls.parts[id] }))}
        {...field(vm, "part", vm.chosen)}
      >
        {parts[vm.part](vm)}
      </NavBar>
    </>
  ),
  { reads: ["scheme", "snapshot"] },
);
