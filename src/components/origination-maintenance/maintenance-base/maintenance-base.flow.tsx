/*
 * Lets staff edit the dealer, the offered types and the products in one wizard, and sends only the
 * lists that differ from what the bank has stored. The view model keeps each list as an observable
 * copy beside its stored JSON; `review` compares the two and passes the changed lists to the
 * review screen, which `flow` builds and which sends them with `saveChanges`. A request that was
 * sent back arrives as `wanted` and replaces the starting content of the lists it contains, while
 * the stored versions remain the basis for comparison.
 */
import { Stack } from "@mantine/core";
import { observable, toJS } from "mobx";
import { observer } from "mobx-react-lite";
import type { Enumerated } from "@/base-models/calls/enumeration";
import { reading } from "@/base-models/calls/reading";
import { showMessages } from "@/base-models/messages";
import type { BatchResult } from "@/base-models/service/batch-calls";
import { baselineOf } from "@/base-models/service/changes";
import { nls as catalogue } from "@/components/home/catalogue.texts";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import type { TransactionOutcome } from "@/framework/elements/api/confirm-screen/confirmation";
import { field } from "@/framework/elements/api/fields/field";
import { SwitchField } from "@/framework/elements/api/fields/switch-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { FormWizard } from "@/framework/elements/api/forms/form-wizard";
import { PendingApproval } from "@/framework/elements/api/forms/pending-approval";
import { Progress } from "@/framework/elements/api/forms/progress";
import { NavBar } from "@/framework/elements/api/links/nav-bar";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { type CarDealer, fetchCarDealers } from "@/records/products";
import {
  type Changes,
  fetchAllTypes,
  fetchPresent,
  fetchProducts,
  fetchSelected,
  type ListName,
  listNames,
  type Product,
  placeOf,
  saveChanges,
} from "./model";
import { nls } from "./texts";
import { TypeLists } from "./type-lists";

/**
 * Widened to plain strings so that any product id can be looked up; an id without a title is shown
 * as it is.
 */
const titles: Record<string, string> = catalogue.title;

/**
 * A list as stored at the bank (`before`), as first shown (`begun`), and as edited (`list.now`). The first two differ only if the user
 * continues with a request that was sent back.
 */
const edited = <List,>(list: List, wanted = list) => ({
  before: JSON.stringify(list),
  begun: JSON.stringify(wanted),
  list: observable({ now: wanted }),
});
type Edited<List> = ReturnType<typeof edited<List>>;

/**
 * Returns the list as plain data if it differs, otherwise undefined. Comparing JSON makes order
 * count, so ["SAL","DIV"] differs from ["DIV","SAL"], and an edit that is undone by hand is no
 * change. For a list that hasn't been read, both sides are undefined, so it counts as unchanged.
 */
const changeOf = <List,>(one: Edited<List> | undefined, since: "before" | "begun" = "before"): List | undefined => {
  const now = one && toJS(one.list.now);
  return JSON.stringify(now) === one?.[since] ? undefined : now;
};

/**
 * Gives the form a first dealer to bind its fields to if the bank has none. As it's also part of
 * `before`, leaving the fields empty isn't a change.
 */
const noDealer: CarDealer = { dealerId: "", name: "", url: "" };

const readTypes = (name: ListName, wanted?: readonly string[]) =>
  reading(async () => {
    // If `wanted` is undefined, `edited` falls back to the stored selection. An empty `wanted`
    // list is truthy and therefore kept as an empty selection.
    const [all, selected] = await Promise.all([fetchAllTypes(name), fetchSelected(name)]);
    return { all, ...edited(selected, wanted && [...wanted]) };
  });

const maintenanceBase = ({ params: { wanted = {} }, dashboard }: ComponentParams<{ wanted?: Changes }>) =>
  viewModel({
    progress: new Progress(),
    dealers: reading(async () => {
      // Only the first dealer can be edited. The others stay in the list because saving replaces
      // the whole list, and they would be lost if they weren't sent along.
      const [first = noDealer, ...others] = await fetchCarDealers();
      return edited([first, ...others], wanted.listDealers && [...wanted.listDealers]);
    }),
    types: Object.fromEntries(listNames.map((name) => [name, readTypes(name, wanted[name])])) as Record<
      ListName,
      ReturnType<typeof readTypes>
    >,
    tab: listNames[0]!,
    products: reading(async () => edited(await fetchProducts(), wanted.productTypes && [...wanted.productTypes])),
    // Starts reading all lists when the form opens, including those on later steps and hidden
    // tabs.
    opened() {
      for (const list of [this.dealers, this.products, ...Object.values(this.types)]) list.readOnce();
    },
    // Compares with `begun` rather than `before`, so entries that came with a returned request
    // don't count as input that could be lost.
    entered(): unknown {
      const { dealers, products, types } = this;
      return [dealers, products, ...Object.values(types)].map(({ value }) => changeOf<unknown>(value, "begun"));
    },
    review() {
      const { dealers, products, types } = this;
      const all = { listDealers: dealers, ...types, productTypes: products };
      // Leaves out lists without a value, for example because they are still being read; they can
      // be neither compared nor sent.
      const known = Object.entries(all).flatMap(([name, { value }]) => (value ? [{ name, value }] : []));
      const data: Changes = Object.fromEntries(
        known.flatMap(({ name, value }) => {
          // Compares with the bank's version, so a returned request's entries are sent again even
          // if nobody touched them. A list from which everything was removed is an empty array,
          // which is truthy and thus still sent.
          const now = changeOf<unknown>(value);
          return now ? [[name, now]] : [];
        }),
      );
      if (!Object.keys(data).length) return showMessages(null, [nls.noChanges]);
      const before: Changes = Object.fromEntries(known.map(({ name, value }) => [name, JSON.parse(value.before)]));
      // `before` holds every list that was loaded, but `fetchPresent` reads just the changed ones.
      // The last function cuts a set of lists down to the names in `data`, which gives both the
      // same keys.
      const baseline = baselineOf(
        before,
        () => fetchPresent(data),
        (lists) => Object.fromEntries(Object.entries(lists).filter(([name]) => name in data)),
      );
      return dashboard.loadComponent("review-maintenance-base", {
        data,
        baseline,
        // Opens the form without `wanted`, so it starts from what the bank has now and the edits
        // are dropped.
        onConflict: () => dashboard.loadComponent("maintenance-base", {}),
      });
    },
  });

type Maintenance = ReturnType<typeof maintenanceBase>;

const DealerDetails = observer(({ vm }: { vm: Maintenance }) => (
  <>
    <PendingApproval endpoint={[placeOf("listDealers")]} />
    <Loaded reading={vm.dealers} needed>
      {({ list: { now } }) => (
        <FormSection>
          <TextField label={nls.dealerId} required placeholder={nls.typeDealerId} {...field(now[0]!, "dealerId")} />
          <TextField label={nls.dealerName} required placeholder={nls.typeDealerName} {...field(now[0]!, "name")} />
          <TextField
            label={nls.url}
            required
            placeholder={nls.typeUrl}
            rule={(url) => !/^https?:\/\/\S+$/.test(url) && nls.wrongUrl}
            {...field(now[0]!, "url")}
          />
        </FormSection>
      )}
    </Loaded>
  </>
));

/**
 * The key makes React create a new `TypeLists` for each tab; otherwise types ticked on one tab
 * would still be ticked in the state used for the next.
 */
const FinancialTypes = observer(({ vm }: { vm: Maintenance }) => (
  <NavBar label={nls.stages.enumeration} options={listNames.map((id) => ({ id, label: nls.types[id] }))} {...field(vm, "tab")}>
    <Stack gap="md">
      <PendingApproval endpoint={[placeOf(vm.tab)]} />
      <Loaded reading={vm.types[vm.tab]} needed>
        {({ all, list }) => (
          <TypeLists
            key={vm.tab}
            types={all}
            selected={list.now}
            onChange={(selected) => {
              list.now = selected;
            }}
          />
        )}
      </Loaded>
    </Stack>
  </NavBar>
));

const ProductDetails = observer(({ vm }: { vm: Maintenance }) => (
  <>
    <PendingApproval endpoint={[placeOf("productTypes")]} />
    <Loaded reading={vm.products} needed>
      {({ list: { now } }) => (
        <FormSection>
          {now.map((product) => (
            <SwitchField
              key={product.id}
              label={titles[product.id] ?? product.id}
              name={product.id}
              value={() => product.status === "ACTIVE"}
              onChange={(isActive) => {
                // Changes the product in place, unlike the type lists, which are replaced as a
                // whole. Any status other than ACTIVE is shown as switched off.
                product.status = isActive ? "ACTIVE" : "INACTIVE";
              }}
            />
          ))}
        </FormSection>
      )}
    </Loaded>
  </>
));

/** Returns true if the bank has refused at least one of the lists. */
const hasRefused = (answer: object & { parts?: readonly BatchResult[] }) => !!answer.parts?.some(({ status }) => status >= 400);

const { rules, review } = flow({
  transactionName: nls.header,
  banner: nls.review,
  lists: {
    // The review needs the full enumerations, since a request contains only codes and may include
    // types that aren't offered yet.
    types: async () =>
      Object.fromEntries(await Promise.all(listNames.map(async (name) => [name, await fetchAllTypes(name)]))) as Record<
        ListName,
        readonly Enumerated[]
      >,
  },
  // This flow has no fields of its own: the wizard below is the form, and it hands its data
  // straight to the review screen.
  initialValues: (): Changes => ({}),
  fields: () => null,
  request: (sent) => sent,
  before: fetchPresent,
  // A request holds only changed lists. The defaults keep the dealer and product rows from failing
  // on a missing list, and `changed` collects the type lists by name.
  rows: ({ listDealers = [], productTypes = [], ...changed }, { types }) => {
    return [
      { heading: nls.stages.dealerDetails },
      { label: nls.dealerId, value: listDealers[0]?.dealerId },
      { label: nls.dealerName, value: listDealers[0]?.name },
      { label: nls.url, value: listDealers[0]?.url },
      { heading: nls.stages.enumeration },
      ...listNames.map((name) => ({ label: nls.types[name], value: changed[name], options: types[name] })),
      { heading: nls.stages.product },
      ...productTypes.map(({ id, status }: Product) => ({
        label: titles[id] ?? id,
        value: status === "ACTIVE" ? nls.active : nls.inactive,
      })),
    ];
  },
  send: saveChanges,
  // Refusals are checked first, because a batch can be answered as a whole while single parts have
  // a status of 400 or more. Undefined is returned if neither case applies.
  messages: ({ transactionResponse, status }: TransactionOutcome) =>
    hasRefused(transactionResponse) ? nls.partlySubmitted : status === "AUTO_AUTH" ? nls.submitted : undefined,
});

/**
 * Maintains what applications for products need: the car dealer, the types that applicants choose from, and the products that can be
 * opened.
 */
export default {
  rules,
  review,
  form: screen(
    maintenanceBase,
    (vm) => (
      <FormWizard
        progress={vm.progress}
        entered={vm.entered}
        free
        ahead={nls.stages.review}
        onSubmit={vm.review}
        steps={[
          { id: "dealer-details", label: nls.stages.dealerDetails, content: () => <DealerDetails vm={vm} /> },
          { id: "financial-type-maintenance", label: nls.stages.enumeration, content: () => <FinancialTypes vm={vm} /> },
          { id: "product-details", label: nls.stages.product, content: () => <ProductDetails vm={vm} /> },
        ]}
      />
    ),
    { heading: nls.header },
  ),
};
