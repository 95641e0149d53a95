/*
 * Describes for `testEditedWhole` records that customers first make and then edit, such as virtual
 * accounts, sweeps and billers. Each entry names the user, the call that changes the record and
 * the page that makes it. Where a form needs more than plain entries, `first` or `choose` goes
 * through its steps as a user would. `open` gives the params with which the record is opened
 * again, either as pairs of names or as a function.
 */
import { screen, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { readNominee } from "@/components/nominee/model";
import { testEditedWhole } from "@/test/edited-whole";
import { choose, enter, menu, press, tick } from "@/test/open";

/**
 * Named so that entries can take it over in shorthand. The last entries set users of their own.
 */
const as = "founder";

/**
 * Searches only the open window, because the page behind it can have a button of the same name, as
 * with "Add" in the sweep below.
 */
const inWindow = async (role: "button" | "checkbox", name: string | RegExp) =>
  userEvent.click(within(await screen.findByRole("dialog")).getByRole(role, { name }));

testEditedWhole({
  "a virtual entity": {
    as,
    call: "PUT ext/v1/virtualEntities/{virtualEntityId}",
    make: "virtual-entity-create",
    open: { virtualEntityId: "virtualEntityId" },
  },
  "a virtual account": {
    as,
    call: "PUT ext/v1/virtualAccounts/{virtualAccountNo}",
    make: "virtual-account",
    open: { virtualAccountNo: "virtualAccountNo" },
  },
  "an account in several currencies": {
    as,
    call: "PUT ext/v1/multiccyaccountgroups/{accountGroupId}",
    make: "virtual-multi-currency-account",
    open: { accountGroupId: "accountGroupId" },
  },
  "a remitter ID": {
    as,
    call: "PUT ext/v1/virtualIdentifiers/{id}",
    make: "virtual-identifiers-create",
    within: "remitterIds",
    listed: "ext/v1/virtualIdentifiers",
    edit: "remittance-view",
    open: { id: "id" },
    theirs: "validTo",
    once: [".remitterId", ".remitterIdTo"],
  },
  "a structure of virtual accounts": {
    as,
    call: "PUT ext/v1/virtualAccounts/structures/{id}",
    make: "virtual-account-structure-create",
    // The header account has to be chosen before the structure is built, as the other account is
    // linked through the header's menu: VA9001008 is the parent, and VA9001001 goes below it.
    async first() {
      await enter("Structure Code", "STR8001");
      await enter("Structure Name", "100");
      await choose("Real Account Number", /Operations/);
      await choose("Header Account Number", /VA9001008/);
      await press("Build Structure");
      await menu("VA9001008", "Link");
      await inWindow("checkbox", /VA9001001/);
      await inWindow("button", "Link");
    },
    open: { structureCode: "structureCode" },
  },
  "a sweep without amounts": {
    as,
    call: "PUT ext/v1/liquidityManagement/structure/{structureId}",
    make: "create-structure",
    async first() {
      await enter("Structure Description", "100");
      await choose("Structure Type", "Sweep");
      for (const [label, day] of Object.entries({ "Start Date": "01/01/2040", "End Date": "31/12/2040" })) {
        await enter(label, day);
        // Moves the focus out of the date field before the next label is looked up.
        await userEvent.tab();
      }
      await choose("Instruction Type", "Zero Balance");
      await choose("Default Frequency", "Daily");
      await press("Next");
      await press("Yes");
      await press("Add Accounts");
      // Both accounts are ticked in the same window before a single "Add" takes them over.
      for (const account of [/9001/, /9002/]) await inWindow("checkbox", account);
      await inWindow("button", "Add");
      await press("Next");
      // Each account has a row with its own "Add", so the button is sought within the row of 9001.
      // That account comes first, and 9002 is then linked to it.
      await userEvent.click(within(await screen.findByRole("row", { name: /9001/ })).getByRole("button", { name: "Add" }));
      await menu("xxxxxxxx9001", "Link");
      await inWindow("checkbox", /9002/);
      await inWindow("button", "Link");
      await press("Validate");
      // Next is pressed only after the validation has been answered.
      await screen.findByText("Structure validated successfully.");
      await press("Next");
    },
    listed: "ext/v1/liquidityManagement/structure/details",
    edit: "view-structure",
    button: "Edit Structure",
    // The members of the record's key are themselves the params, so the key is passed on whole.
    open: ({ structureKey }: { structureKey: object }) => structureKey,
  },
  "a trade beneficiary": {
    as,
    call: "PUT v1/beneficiaries/{beneficiaryId}",
    make: "create-beneficiary-maintenance",
    listed: "beneficiaries",
    open: { id: "id" },
  },
  "a forex beneficiary": {
    as,
    call: "PUT cz/v1/dms/beneficiary",
    make: "add-forex-bene",
    listed: "cz/v1/dms/beneficiary?beneficiaryType=EDB",
    open: { id: "beneId", type: "beneficiaryType" },
  },
  "a program": {
    as,
    call: "PUT ext/v1/program/{keyId}",
    make: "program-management-global",
    // The dates are typed with the year first here, unlike those of the sweep. The company can be
    // ticked only after Next.
    async first() {
      await choose("Type of Program", "Dealer Finance");
      await enter("Program Name", "100");
      await enter("Program Code", "PRG1009");
      await enter("Validity From", "2026-12-01");
      await enter("Validity To", "2990-01-01");
      await press("Next");
      await tick("Coast Boutiques");
    },
    edit: "program-details-view",
    theirs: "programName",
    // Takes only the code from the record. The role and the status are fixed values that the page
    // gets in addition.
    open: ({ programCode }: { programCode: string }) => ({ programCode, selectedRole: "S", programStatus: "ACTIVE" }),
  },
  "a nominee": {
    as: "saver",
    call: "PUT v1/nominee",
    make: "add-edit-nominee",
    with: { selectedAccountId: { value: "100400008154", displayValue: "xxxxxxxx8154" }, selectedAccountType: "CSA" },
    // Reads the nominee by the account number used in `with`, so the two numbers must stay the
    // same.
    open: async () => ({ iseditable: true, nomineeDTO: { data: await readNominee("100400008154") } }),
  },
  "a sweep order": {
    as: "retail",
    call: "PUT cz/v1/sweepOrders/out/{id}",
    make: "sweep-out-transaction",
    listed: "cz/v1/sweepOrders",
    open: (order: object) => ({ order }),
  },
  "a registered biller": {
    as: "retail",
    call: "PUT v1/registeredBillers/{billerRegistrationId}",
    make: "register-biller",
    edit: "modify-biller",
    // The inner `choose` is the imported helper, as a property's name isn't in scope within its
    // own function.
    choose: () => choose("Select Biller", "100"),
    theirs: "billerNickName",
  },
});
