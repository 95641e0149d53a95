import { SimpleGrid } from "@mantine/core";
import { IconBuildingBank, IconCreditCard, IconHomeDollar, IconPigMoney } from "@tabler/icons-react";
import { reading } from "@/base-models/calls/reading";
import { localCurrency } from "@/base-models/money";
import { isModuleAuthorised } from "@/framework/component";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { Card } from "@/framework/elements/api/display/card";
import { FormattedValue } from "@/framework/elements/api/display/value";
import { screen } from "@/framework/screen";
import { type Holding, type HoldingType, holdingsIn, ownLists } from "@/records/accounts";
import { typeTotal } from "../type-total";
import { nls } from "./texts";

interface Family {
  texts: typeof nls.loans | (typeof nls)["cards"];
  Icon: typeof IconCreditCard;
  type: HoldingType;
  /** The module that the card opens. */
  module: string;
}

const families: Family[] = [
  { texts: nls["demand-deposits"], Icon: IconBuildingBank, type: "CSA", module: "demand-deposits" },
  { texts: nls["term-deposits"], Icon: IconPigMoney, type: "TRD", module: "term-deposits" },
  { texts: nls.loans, Icon: IconHomeDollar, type: "LON", module: "loans" },
  { texts: nls.cards, Icon: IconCreditCard, type: "CCA", module: "creditcard" },
];

/**
 * Replaces each card's debt by the amount due according to its last bill. If the bank returns no amount due for any card, the debts remain.
 */
async function readCards(cards: Promise<Omit<Holding, "local">[]>) {
  const all = await cards;
  if (!all.some(({ totalAmountDue }) => totalAmountDue)) return all;
  return all.map((card) => ({ ...card, balance: { ...card.balance, amount: 0 - (card.totalAmountDue?.amount ?? 0) } }));
}

const consolidatedListing = () => {
  const currency = localCurrency();
  return {
    currency,
    holdings: reading(() => {
      const [accounts, cards] = ownLists();
      return holdingsIn(currency, [accounts, readCards(cards)]);
    }),
  };
};

/** A card for each product family, with the customer's total or an invitation to the product. */
export default screen(
  consolidatedListing,
  ({ holdings, currency }, dashboard) => (
    <Loaded reading={holdings}>
      {(all) => (
        // Each card has room for a company's large amounts, e.g. a hundred crore rupees.
        <SimpleGrid type="container" cols={{ base: 1, "36rem": 2, "72rem": 4 }}>
          {families.map(({ texts, Icon, type, module }) => {
            const own = all.filter((holding) => holding.type === type);
            const islamic = "islamic_description" in texts && own.some((loan) => loan.module === "ISL") && texts.islamic_description;
            // If a list couldn't be read, the customer may have such products.
            const invitation = holdings.partial ? undefined : texts.fail_safe_string;
            return (
              <Card
                key={module}
                title={islamic || texts.primary_description}
                icon={<Icon aria-hidden />}
                description={own.length ? texts.balance_heading_main : invitation}
                value={own.length > 0 && <FormattedValue value={typeTotal(own, currency)} />}
                linkText={texts.more_info}
                onClick={isModuleAuthorised(module) ? () => dashboard.switchModule(module) : undefined}
              />
            );
          })}
        </SimpleGrid>
      )}
    </Loaded>
  ),
  { reads: "holdings" },
);
