/*
 * Shows an account field with quick links that apply to the chosen account. The name of a set
 * decides both which accounts can be chosen and which links are read. The chosen account is kept
 * in the view model, from where it reaches the links. Nothing is shown until the links have
 * arrived, or if the set is empty.
 */
import { reading } from "@/base-models/calls/reading";
import { AccountLinks } from "@/components/accounts/account-links";
import { nls as links } from "@/components/creditcard/card-links.texts";
import { cardList } from "@/components/creditcard/credit-card";
import { AccountInput, type AccountInputProps } from "@/framework/elements/api/accounts/account-input";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { field } from "@/framework/elements/api/fields/field";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import type { Account } from "@/records/accounts";
import { isActiveCard } from "@/records/credit-cards";
import { nls as accountTexts } from "@/resources/nls/account-input";
import { fetchLinks } from "./links";
import { nls } from "./texts";

/**
 * The properties of the account field that a set can override.
 */
type List = Pick<AccountInputProps<Account>, "customURL" | "parser" | "label" | "empty">;

/** The accounts that a set of quick links applies to. Sets that aren't listed here apply to current and savings accounts. */
const lists: Record<string, List> = {
  "term-deposits": { customURL: "deposit?status=ACTIVE&module=CON&module=ISL" },
  loans: { customURL: "loan?status=ACTIVE" },
  creditcard: {
    ...(cardList({ keep: isActiveCard, detailsOptional: true }) as List),
    label: links.card.selectedCard,
    empty: accountTexts.noCards.CREDITCARD,
  },
};

/**
 * The parameter takes precedence over the current module. For "loans", the field offers active
 * loans. For a name without an entry, `lists[set]` is undefined, and spreading it leaves the
 * field's defaults in place.
 */
const quickLinks = ({ dashboard, params }: ComponentParams<{ type?: string }>) => {
  const set = params.type ?? dashboard.application;
  return viewModel({
    list: lists[set],
    links: reading(() => fetchLinks(set)),
    account: null as Account | null,
  });
};

/** Quick links to the services for one of the module's accounts. */
export default screen(
  quickLinks,
  (vm) =>
    !!vm.links.value?.length && (
      <PageSection heading={nls.widgetHeading}>
        <AccountInput {...vm.list} {...field(vm, "account")} />
        <AccountLinks label={nls.widgetHeading} links={vm.links.value} account={vm.account} />
      </PageSection>
    ),
  { readsOnce: "links" },
);
