import { Group, SegmentedControl } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { type Reading, reading } from "@/base-models/calls/reading";
import { localCurrency } from "@/base-models/money";
import { onAccountsChanged } from "@/framework/elements/api/accounts/account-list";
import { optionsOf } from "@/framework/elements/api/display/options";
import { field } from "@/framework/elements/api/fields/field";
import { viewModel } from "@/framework/screen";
import { type Banking, bankingOf, bankingsOf, type Holding, holdingsIn, ownLists } from "@/records/accounts";
import { allParties, ofParty, PartyChoice } from "./party-choice";

/** The data that a chart of positions takes from the widget around it. */
export interface Position {
  /** The local currency. */
  currency: string;
  holdings: Reading<readonly Holding[]>;
}

/** The view model for the accounts and cards of a company, and of those linked to it. */
export const position = () => {
  const currency = localCurrency();
  return {
    currency,
    holdings: reading(() =>
      holdingsIn<Omit<Holding, "local">>(
        currency,
        ownLists(
          { sample: "accounts/demand-deposit", showMessage: true },
          { sample: "corporateDashboard/financial-position", showMessage: true },
        ),
      ),
    ),
    closed: undefined as (() => void) | undefined,
    opened() {
      this.holdings.read();
      this.closed = onAccountsChanged(this.holdings.retry);
    },
  };
};

/** Filters these accounts and cards by party, and by conventional or Islamic banking. */
export const positionFilter = ({ holdings, currency }: Position) =>
  viewModel({
    currency,
    holdings,
    party: allParties,
    chosenKind: null as Banking | null,

    get ofParty(): Holding[] {
      return ofParty(holdings.value ?? [], this.party);
    },
    get kinds(): Banking[] {
      return bankingsOf(this.ofParty);
    },
    get kind(): Banking | undefined {
      return this.kinds.find((kind) => kind === this.chosenKind) ?? this.kinds[0];
    },
    get shown(): Holding[] {
      return this.ofParty.filter((holding) => bankingOf(holding) === this.kind);
    },
  });

interface Props {
  filter: ReturnType<typeof positionFilter>;
  texts: { party: string; allParties: string; accountType: string; kinds: Record<Banking, string> };
}

/** The fields of the filter. They're hidden if there is nothing to choose. */
export const PositionFilter = observer(({ filter, texts }: Props) => (
  <Group align="end" mb="md">
    <PartyChoice records={filter.holdings.value ?? []} label={texts.party} all={texts.allParties} {...field(filter, "party")} />
    {filter.kinds.length > 1 && (
      <SegmentedControl
        aria-label={texts.accountType}
        data={optionsOf(texts.kinds)}
        value={filter.kind}
        onChange={(kind) => {
          filter.chosenKind = kind as Banking;
        }}
      />
    )}
  </Group>
));
