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

/** The branch that keeps a deposit: that of the paying account, or another one. */
interface DepositBranch {
  place: "HOME" | "OTHER";
  state: string;
  city: string;
  branchCode: string;
}

export const newBranch = (): DepositBranch => observable({ place: "HOME", state: "", city: "", branchCode: "" } as DepositBranch);

/**
 * Returns the code of the deposit's branch. Undefined if the bank doesn't return the branch of the paying account, which also keeps the
 * deposit then.
 */
export const branchCodeOf = ({ place, branchCode }: DepositBranch, source: Account): string | undefined =>
  place === "HOME" ? source.branchCode : branchCode;

/** Returns a branch's name and address as text. */
function branchText(branch: Branch): string {
  const { line1, city } = addressOf(branch);
  return joinTexts([branch.branchName, joinTexts([line1, city], ",")], "-");
}

/** Returns the name and address of the branch with this code. Undefined if it can't be read. */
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

/** Returns the states that have a branch, sorted by name. */
async function statesWith(branches: readonly Branch[]): Promise<Option[]> {
  const addresses = branches.map(addressOf);
  await Promise.all(addresses.map(({ country }) => statesOf(country)));
  const names = new Map(addresses.flatMap(({ state, country }) => (state ? [[state, stateName(state, country ?? "")]] : [])));
  return [...names].map(([value, label]) => ({ value, label })).sort((one, other) => one.label.localeCompare(other.label));
}

/** The choice of the branch. It's only possible once the paying account is chosen, as that determines the home branch. */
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
