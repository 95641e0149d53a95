/*
 * Defines the search screen for virtual accounts. The criteria start as the result of
 * `anyAccount`, the fields write into them through `field`, and `searchAccounts` uses them to find
 * the rows that `columns` turns into cells. Opening a row passes on nothing but the account's
 * number, so the component that it loads has to read the account itself.
 */
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { Disclaimer } from "@/framework/elements/api/display/disclaimer";
import { optionsOf } from "@/framework/elements/api/display/options";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { MoreFields } from "@/framework/elements/api/forms/more-fields";
import { searchScreen } from "@/framework/elements/api/forms/search-screen";
import { type AccountSearch, anyAccount, searchAccounts, virtualBalanceOf } from "../accounts";
import { nls } from "../virtual-account-search.texts";

/**
 * Serves the filter as well as the status column, so a status has the same label in both. The
 * entries are keys of `nls` and at the same time the values in the records.
 */
const statuses = optionsOf(nls, ["open", "active", "closed"]);
const linkages = optionsOf(nls, ["linkToRealAcc", "linkToStructure", "unmappedVirtualAcc"]);

/** Fields that most searches don't need. They are shown on demand, and as long as one of them has a value. */
const EntityFields = observer(({ criteria }: { criteria: AccountSearch }) => {
  // Remembers only the user's own choice to see more or fewer fields. Values in the fields are
  // taken into account separately below.
  const [asked, ask] = useState(false);
  // All four are read here, before the `||` below can stop early, so the observer renders again
  // when any of them changes.
  const { virtualEntityId, virtualEntityName, realAccLinkage, status } = criteria;
  // A filter that is in force stays visible: with the status "closed" the result is true even if
  // `asked` is false. Once the last value is emptied, `asked` decides again.
  const hasSearched = asked || !!(virtualEntityId || virtualEntityName || realAccLinkage || status);
  return (
    <MoreFields more={nls.showMoreSearch} less={nls.hideMoreSearch} value={() => hasSearched} onChange={ask}>
      <TextField label={nls.searchEntityID} {...field(criteria, "virtualEntityId")} />
      <TextField label={nls.searchEntityName} {...field(criteria, "virtualEntityName")} />
      <SelectField
        label={nls.virtaulAccountLinkage}
        placeholder={nls.filterPlaceholder}
        options={linkages}
        {...field(criteria, "realAccLinkage")}
      />
      <SelectField label={nls.status} placeholder={nls.filterPlaceholder} options={statuses} {...field(criteria, "status")} />
    </MoreFields>
  );
});

export default searchScreen({
  heading: nls.title,
  initialValues: anyAccount,
  search: searchAccounts,
  fields: (criteria) => (
    <>
      <TextField label={nls.searchAccountNumber} {...field(criteria, "virtualAccountNo")} />
      <TextField label={nls.searchAccountName} {...field(criteria, "virtualAccountName")} />
      <EntityFields criteria={criteria} />
    </>
  ),
  label: nls.listOfAccounts,
  columns: [
    {
      key: "account",
      label: nls.accountNumName,
      value: ({ virtualAccountNo, virtualAccountName }) => [virtualAccountName, virtualAccountNo],
    },
    { key: "entity", label: nls.entityIdAndName, value: ({ virtualEntityId, virtualEntityName }) => [virtualEntityName, virtualEntityId] },
    { key: "linkage", label: nls.virtaulAccountLinkage, value: ({ realAccLinkage }) => nls[realAccLinkage] },
    { key: "status", label: nls.status, options: statuses },
    { key: "creationDate", label: nls.creationDate },
    { key: "balance", label: nls.availableBalance, value: virtualBalanceOf },
  ],
  below: <Disclaimer>{nls.disclaimer}</Disclaimer>,
  onOpen: ({ virtualAccountNo }, dashboard) => {
    dashboard.loadComponent("virtual-account", { virtualAccountNo });
  },
  creates: "virtual-account",
});
