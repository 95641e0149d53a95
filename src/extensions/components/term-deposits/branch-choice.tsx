import { observable } from "mobx";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { bidi, joinTexts } from "@/base-models/formatters";
import { showMessages } from "@/base-models/messages";
import { nls as openingTexts } from "@/components/term-deposits/td-open/texts";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import type { Option } from "@/framework/elements/api/display/options";
import { ReadOnly } from "@/framework/elements/api/display/read-only";
import { dependentOptions } from "@/framework/elements/api/fields/dependent-options";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { stateName, statesOf } from "@/framework/elements/api/places/state-name";
import type { Account } from "@/records/accounts";
import { fetchPlacedBranches, findBranch } from "@/records/branches";
import type { Branch, PostalAddress } from "@/records/locations";
import { nls } from "./td-open/texts";

const texts = nls.branch;

/** Where a deposit is kept: at the branch of the account that pays it, or at any other. */
interface DepositBranch {
  place: "HOME" | "OTHER";
  state: string;
  city: string;
  branchCode: string;
}

export const newBranch = (): DepositBranch => observable({ place: "HOME", state: "", city: "", branchCode: "" } as DepositBranch);

/** Nothing where the bank doesn't say at which branch the account is: there it keeps the deposit, too. */
export const branchCodeOf = ({ place, branchCode }: DepositBranch, source: Account): string | undefined =>
  place === "HOME" ? source.branchCode : branchCode;

/** A branch as a customer knows it. */
function branchText(branch: Branch): string {
  const { line1, city } = addressOf(branch);
  return joinTexts([branch.branchName, joinTexts([line1, city], ",")], "-");
}

/** A branch's name by its code; nothing where the bank can't say it. */
export async function fetchBranchText(code: string | null | undefined): Promise<string | undefined> {
  const branch = await findBranch(code);
  return branch && branchText(branch);
}

const places = (["HOME", "OTHER"] as const).map((value) => ({ value, label: texts[value] }));
const addressOf = ({ branchAddress }: Branch): Partial<PostalAddress> => branchAddress?.postalAddress ?? {};
const unique = (names: (string | null | undefined)[]) =>
  [...new Set(names)]
    .filter((name) => !!name)
    .sort()
    .map((name) => ({ value: name!, label: name! }));

/** The states that have a branch, by their names. */
async function statesWith(branches: readonly Branch[]): Promise<Option[]> {
  const addresses = branches.map(addressOf);
  await Promise.all(addresses.map(({ country }) => statesOf(country)));
  const names = new Map(addresses.flatMap(({ state, country }) => (state ? [[state, stateName(state, country ?? "")]] : [])));
  return [...names].map(([value, label]) => ({ value, label })).sort((one, other) => one.label.localeCompare(other.label));
}

/** There is a home branch only once the account is known. */
export const BranchChoice = observer(({ branch, source }: { branch: DepositBranch; source: Account | null }) => {
  const choose = (place: DepositBranch["place"]) => {
    if (source) Object.assign(branch, { place, state: "", city: "", branchCode: "" });
    else showMessages(null, [openingTexts.openTermDeposit.selectAccount]);
  };
  return (
    <>
      <RadioField label={texts.heading} options={places} value={() => (source ? branch.place : undefined)} onChange={choose} />
      {source && branch.place === "HOME" && <HomeBranch key={source.branchCode} code={source.branchCode} />}
      {source && branch.place === "OTHER" && <OtherBranch branch={branch} />}
    </>
  );
});

const HomeBranch = observer(({ code }: { code: string | undefined }) => {
  const home = useReading(async () => ({ name: await fetchBranchText(code) }));
  return <Loaded reading={home}>{({ name }) => <ReadOnly label={texts.HOME} value={name} />}</Loaded>;
});

/** Another branch is found by its state and city. */
const OtherBranch = observer(({ branch }: { branch: DepositBranch }) => {
  const [places] = useState(() => {
    const all = fetchPlacedBranches();
    return dependentOptions(branch, {
      state: async () => statesWith(await all),
      city: async ({ state }) => unique((await all).filter((one) => addressOf(one).state === state).map((one) => addressOf(one).city)),
      branchCode: async ({ city }) =>
        (await all)
          .filter((one) => addressOf(one).city === city)
          .map(({ id, branchName }) => ({ value: id, label: bidi`${branchName},${id}` })),
    });
  });
  return (
    <>
      <SelectField label={texts.state} required={texts.missing} {...places.field("state")} />
      <SelectField label={texts.city} required={texts.missing} {...places.field("city")} />
      <SelectField label={texts.branch} required={texts.missing} {...places.field("branchCode")} />
    </>
  );
});
