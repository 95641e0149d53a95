/*
 * Searches the programs in which the company has the chosen role, and opens one of them. The
 * criteria and the role are kept in one view model; showing the screen or changing the role runs
 * the search, and programRows turns the bank's entries into the rows of `found`. A program can be
 * opened in two ways: `open` lets only some statuses through, while `openCard` takes any program.
 */
import { observable, toJS } from "mobx";
import { reading } from "@/base-models/calls/reading";
import { closeRemarks, showMessages } from "@/base-models/messages";
import { labelsFrom } from "@/framework/elements/api/display/options";
import { StatusBadge } from "@/framework/elements/api/display/status-badge";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { SearchPage } from "@/framework/elements/api/forms/search-page";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import type { SupplyRole } from "@/records/supply-chain";
import { toldStatus } from "@/resources/nls/told-statuses";
import { type ProgramCriteria, partyOptions, programTypeOptions, searchPrograms } from "../model";
import { PartyHeader } from "../party-header";
import { RoleChoice } from "../role-window";
import { type ProgramRow, programRows } from "./programs";
import { nls } from "./texts";

/**
 * Keyed by the status code, not by the displayed text. MODIFIED is set by programRows on an active
 * program that has a change waiting. A code that isn't listed here gets "neutral" where the badge
 * is drawn.
 */
const statusKinds: Record<string, "good" | "waiting" | "neutral"> = { ACTIVE: "good", MODIFIED: "waiting", UNAUTHORIZED: "waiting" };

/**
 * Starts as buyer ("B") if the screen is opened without a role. After that, vm.role counts and not
 * the param, as the user can switch it.
 */
const viewProgramSearch = ({ params, dashboard }: ComponentParams<{ role?: SupplyRole }>) => {
  // Named because its own functions refer to it. They may only run once viewModel has returned; an
  // earlier call would throw, as `vm` isn't assigned until then.
  const vm = viewModel({
    role: params.role ?? ("B" as SupplyRole),
    criteria: observable<ProgramCriteria>({ programName: "", programType: "", programCode: "", spokeId: "" }),
    types: reading(programTypeOptions),
    parties: reading(partyOptions),
    found: reading(
      async (criteria: ProgramCriteria): Promise<readonly ProgramRow[]> => programRows(await searchPrograms(criteria, vm.role)),
    ),
    /** Searches again at each showing, as the user may have changed a program. */
    opened() {
      vm.search();
    },
    // toJS makes a plain copy, so typing on in the fields doesn't alter the criteria of a search
    // that's already running. The role isn't part of the copy: `found` reads it from the view
    // model.
    search: () => vm.found.read(toJS(vm.criteria)),
    open(program: ProgramRow) {
      closeRemarks(); // e.g. that another program can't be viewed
      // MODIFIED must pass as well, since such a row is the current, active program. A program
      // with the code UNAUTHORIZED, for example, gets the message instead.
      if (["ACTIVE", "MODIFIED"].includes(program.programStatusCode)) vm.openCard(program);
      else showMessages(null, [nls.errorMessage]);
    },
    /** Opens any program from its card, even a closed one. */
    openCard({ programCode, programStatus }: ProgramRow) {
      // Passes the role chosen on this page, not the one in the row. The status is the text and
      // not the code, so a program with a waiting change arrives as "Modified".
      dashboard.loadComponent("program-details-view", { programCode, selectedRole: vm.role, programStatus });
    },
  });
  return vm;
};

/** Lists the programs in which the company is buyer or supplier. */
export default screen(
  viewProgramSearch,
  (vm) => (
    <>
      <PartyHeader text={nls.partyId} />
      <FormSection>
        <RoleChoice label={nls.role} {...field(vm, "role", vm.search)} />
      </FormSection>
      <SearchPage<ProgramCriteria, ProgramRow>
        criteria={vm.criteria}
        results={vm.found}
        label={nls.programs}
        empty={nls.empty}
        onOpen={vm.open}
        onOpenCard={vm.openCard}
        cards
        cancels
        columns={[
          { key: "programName", label: nls.programName },
          { key: "programCode", label: nls.programCode },
          { key: "productCode", label: nls.programType, options: labelsFrom(vm.types) },
          { key: "noOfCounterparties", label: nls.counterparties },
          { key: "userRole", label: nls.userRole },
          {
            key: "programStatus",
            label: nls.status,
            // The code picks the badge's kind and the text its wording: MODIFIED gives a "waiting"
            // badge that contains the told form of "Modified".
            value: ({ programStatusCode, programStatus }) => (
              <StatusBadge kind={statusKinds[programStatusCode] ?? "neutral"}>{toldStatus(programStatus)}</StatusBadge>
            ),
          },
        ]}
      >
        <TextField label={nls.programName} maxLength={80} {...field(vm.criteria, "programName")} />
        <SelectField label={nls.programType} options={vm.types} {...field(vm.criteria, "programType")} />
        <TextField label={nls.programCode} maxLength={20} {...field(vm.criteria, "programCode")} />
        <SelectField label={nls.counterparty} options={vm.parties} {...field(vm.criteria, "spokeId")} />
      </SearchPage>
    </>
  ),
  { heading: nls.componentHeader, reads: ["types", "parties"] },
);
