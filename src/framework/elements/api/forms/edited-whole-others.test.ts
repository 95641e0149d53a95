/*
 * Describes for `testEditedWhole` records of many kinds, from cards and limits to settings that
 * staff maintain. Only the registered credit card names a page that makes it; the others name just
 * the page that edits them. `open` therefore has to supply the params, by fixed IDs, by reading
 * the record from the sandbox, or by sending one first. `choose` then does what the page needs
 * before it can be saved, often by switching a single control.
 */
import { inr } from "@sandbox/data/amounts";
import { debitCards } from "@sandbox/data/cards";
import { screen, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { getDate } from "@/base-models/dates";
import { send } from "@/test/bank";
import { testEditedWhole } from "@/test/edited-whole";
import { choose, enter, press, tick } from "@/test/open";

/**
 * The user for most settings below, and also the one by whom some records are read for pages that
 * another user opens.
 */
const staff = "adminapprover";
const company = { partyId: "000900", partyName: "Sample Textiles Ltd" };

/** `told` returns the sandbox's response, and `first` the first entry of the list in it. */
const told = async (as: string, address: string) => (await send(as, `GET ${address}`)).body;
/**
 * Finds the list without knowing its name: a body with the members `status` and `cheques` gives
 * the first cheque if only `cheques` is an array. Without an array, or with an empty one, the
 * result is undefined. Lists nested more deeply aren't found.
 */
const first = async (as: string, address: string) => Object.values(await told(as, address)).find(Array.isArray)?.[0];

testEditedWhole({
  "a cheque that was reported": {
    as: "retail",
    call: "PUT cz/v1/cpps/cheques/{urn}",
    edit: "submit-cheque",
    // The `urn` in the call's address isn't among the members sent here, so the cheque is read
    // back from the list instead of being passed on as it was sent. The wide range of dates is
    // there to include it.
    async open() {
      const amount = inr(90_000);
      const leaf = { chequeNumber: "412110", chequeDate: getDate("ISO_DATE"), payeeName: "Ravi Menon", micrCode: "411002034" };
      await send("retail", "POST cz/v1/cpps/cheques", { ...leaf, amount, accountId: { value: "100100004121", displayValue: "" } });
      return { cheque: await first("retail", "cz/v1/cpps/cheques?fromDate=2020-01-01&toDate=2090-01-01") };
    },
    theirs: "micrCode",
  },
  "a registered credit card": {
    as: "retail",
    call: "PUT cz/v1/creditCardRegistrations/{registrationId}",
    make: "Credit-Card-registration",
    first: () => tick("Standing Instruction"),
    // Calls the function defined above, not the entry's own `first`, which is only a property.
    open: async () => ({ registered: await first("retail", "cz/v1/creditCardRegistrations") }),
    theirs: "validTo",
  },
  "the KYC details of a wallet's holder": {
    as: staff,
    call: "PUT v1/wallets/kyc",
    edit: "wallet-kyc",
    open: async () => ({ wallet: await first(staff, "v1/wallets?reportName=kyc") }),
    theirs: "kycStatus",
  },
  "the companies that are linked to a company": {
    as: "corpadminmaker",
    call: "PUT v1/parties/{partyId}/relations",
    edit: "linkage-update",
    // The page gets the company's ID and name together with its relations. The response is spread
    // last, so its members win if a name occurs twice. It's read as staff, though another user
    // edits it.
    open: async () => ({ linkage: { ...company, ...(await told(staff, "v1/parties/000900/relations")) } }),
    // Links one more company, so that the list to be saved differs from the stored one.
    async choose() {
      await enter("Customer ID", "000922");
      await press("Add");
    },
    theirs: "partyToPartyRelationship",
  },
  "the accounts of a company's user": {
    as: "corpadminmaker",
    call: "PUT v1/users/{userId}/accountAccess",
    edit: "user-access-exclusion",
    open: async () => ({ partyId: "000900", userId: "clerk", isEdited: true }),
    // The choice of accounts is a step of its own, and Next leaves it.
    async choose() {
      await tick(/9002/);
      await press("Next");
    },
    theirs: "accessStatus",
  },
  "the programs of a company's user": {
    as: staff,
    call: "PUT v1/users/{userId}/attributeAccess/{accessId}",
    edit: "attribute-details",
    open: async () => ({ partyId: "000900", userId: "clerk", module: "SCF", isEdited: true }),
    async choose() {
      await tick(/PRG1001/);
      await press("Next");
    },
    theirs: "partyLevelAccess",
  },
  "a company's preferences": {
    as: staff,
    call: "PUT v1/parties/{partyId}/preferences",
    edit: "modify-customer-preference",
    // Hands over only the preferences themselves, without the rest of the response around them.
    open: async () => ({ preferences: (await told(staff, "v1/parties/000900/preferences")).partyPreferencesDTOs }),
    theirs: "approvalFlow",
  },
  "a payee": {
    as: "retail",
    call: "PUT v1/payments/payeeGroup/{groupId}/payees/{payeeType}/{payeeId}",
    edit: "bank-account-payee",
    open: async () => ({ payee: { groupId: "700", payeeId: "7002", payeeType: "DOMESTIC" } }),
    theirs: "nickName",
  },
  "the bank's security questions": {
    as: staff,
    call: "PUT v1/securityQuestion/{maintenanceId}",
    edit: "view-security-question-maintenance",
    // "Done" ends the editing of one question. The questions are still to be saved together.
    async choose() {
      await userEvent.click((await screen.findAllByRole("button", { name: "Edit" }))[1]!);
      await enter("Security Question", "What was your first car?");
      await press("Done");
    },
    theirs: "question",
  },
  "a scheduled report": {
    as: staff,
    call: "PUT v1/reports/schedules/{id}",
    edit: "scheduled-reports",
    open: async () => ({ id: "8800653" }),
    theirs: "endDate",
  },
  "a user's reports": {
    as: staff,
    call: "PUT v1/reports/mapping/{userName}",
    edit: "report-user-map",
    open: async () => ({ userId: "adminmaker" }),
    theirs: "mapped",
  },
  "the file identifiers of a user": {
    as: staff,
    call: "PUT v1/fileUploads/userFileIdentifiersMappings/users/{userName}",
    edit: "user-map",
    open: async () => ({ partyId: "000900", userName: "maker" }),
    // A click reverses the first box, whichever state it's in, so the entry doesn't depend on what
    // the sandbox has stored.
    choose: async () => userEvent.click((await screen.findAllByRole("checkbox"))[0]!),
    theirs: "sensitiveCheck",
  },
  "the rule by which networks are suggested": {
    as: staff,
    call: "PUT v1/configurations/variable/NetworkType/properties",
    edit: "edit-network-rule",
    choose: async () => userEvent.click((await screen.findAllByRole("checkbox"))[0]!),
    theirs: "propertyValue",
  },
  "the settings for users' profiles": {
    as: staff,
    call: "PUT v1/profileConfig",
    edit: "profile-maintenance-search",
    // Takes only boxes that are ticked, so the click always switches something off.
    choose: async () => userEvent.click((await screen.findAllByRole("checkbox", { checked: true }))[0]!),
    theirs: "editable",
  },
  "the rules of a role": {
    as: staff,
    call: "PUT v1/systemRules/{role}",
    edit: "system-rules-map",
    // The role comes first, as the boxes belong to the chosen role. Within this method, `choose`
    // is the imported helper and not the method itself.
    async choose() {
      await choose("Enterprise Role", "Retail User");
      await userEvent.click((await screen.findAllByRole("checkbox"))[0]!);
    },
    theirs: "mandatory",
  },
  "the approval level for a company's taxes": {
    as: staff,
    call: "PUT cz/v1/gbmtaxpaymentconfig/{custId}",
    edit: "tax-payment-level",
    // Creates the level first, so that there is one to change. The call wants it wrapped in a DTO,
    // while the page gets the same object bare.
    async open() {
      const level = { customerId: "000933", tax_flag: "S" };
      await send(staff, "POST cz/v1/gbmtaxpaymentconfig", { gbmtaxPaymentConfigDTO: level });
      return { level };
    },
    // Clicking the radio button that isn't checked changes the answer whatever it was. This needs
    // exactly two options: with three, two would be unchecked and `findByRole` would throw.
    choose: async () => userEvent.click(await screen.findByRole("radio", { checked: false })),
    theirs: "tax_flag",
  },
  "the settings for fraud checks": {
    as: staff,
    call: "PUT cz/v1/fraudChecks",
    edit: "clari5-efrms",
    choose: async () => userEvent.click((await screen.findAllByRole("checkbox"))[0]!),
    theirs: "enque",
  },
  "the limits of a debit card": {
    as: "maker",
    call: "PUT cz/v1/debitCards/{accountId}/{cardNo}/fetchlimitsrest",
    edit: "debit-card-limits",
    // Spreads the card into new params, so the page doesn't get the sandbox's own object, though
    // nested objects are still shared. If no card matched, the params would be empty instead of
    // the test failing here.
    open: async () => ({ ...debitCards.find(({ accountId }) => accountId.value === "100300009001") }),
    theirs: "domPosLimit",
  },
  "the limits for adding payees": {
    as: staff,
    call: "PUT v1/payeeRestrictions/{enterpriseRole}/{segment}",
    edit: "create-payee-restrictions",
    open: async () => ({ enterpriseRole: "retailuser", segment: "MASS" }),
    theirs: "total",
  },
  "a pair of currencies": {
    as: staff,
    call: "PUT v1/forexDeals/configurations",
    edit: "edit-forex-deal-settings",
    choose: async () => userEvent.click((await screen.findAllByRole("switch"))[0]!),
    theirs: "status",
  },
  "the host codes of relationships": {
    as: staff,
    call: "PUT v1/relationships",
    edit: "relationship-mapping-base",
    choose: () => enter("Guardian (GUA)", "SOW"),
    theirs: "hostCode",
  },
  "the aspects of a transaction": {
    as: staff,
    call: "PATCH v1/resourceTasks/{taskId}",
    edit: "task-aspects",
    // Typing narrows the list, and the option is matched by how its name begins, as more text may
    // follow. Edit applies to the chosen transaction, so it's pressed last.
    async choose() {
      await userEvent.type(await screen.findByRole("combobox", { name: "Transaction" }), "Internal Transfer");
      await userEvent.click(await screen.findByRole("option", { name: /^Internal Transfer/ }));
      await press("Edit");
    },
    theirs: "enabled",
  },
  "the limits of wallets": {
    as: staff,
    call: "PUT v1/wallets/configuration",
    edit: "wallet-configuration",
    theirs: "total",
  },
  "the limits of a payee": {
    as: "retail",
    call: "PUT v1/payments/payeeGroup/{groupId}/payees/{payeeType}/{payeeId}/limits",
    edit: "set-payee-limit",
    // Stores a daily limit of 5000 first, so that there is something to change. `choose` then
    // enters 1000, which makes the new value differ from the stored one.
    async open() {
      const payee = { id: "7002", groupId: "700", payeeType: "DOMESTIC", nickName: "Ravi" };
      await send("retail", "PUT payments/payeeGroup/700/payees/domestic/7002/limits", { daily: inr(5000) });
      return { payee, limits: {}, currency: "INR" };
    },
    choose: () => enter("Daily Limit", "1000"),
    theirs: "amount",
  },
  "a dashboard that staff have designed": {
    as: staff,
    call: "PUT v1/dashboards/{dashboardId}",
    edit: "view-dashboard-design",
    // Takes the ID from the list, so the entry doesn't depend on a particular one. It needs at
    // least one dashboard there, as reading the ID of undefined throws.
    open: async () => ({ dashboardId: (await first(staff, "v1/dashboards?authorType=administrator")).dashboardId }),
    theirs: "dashboardName",
  },
  "a customer's own dashboard": {
    as: "retail",
    call: "PUT v1/dashboards/user/{dashboardId}",
    edit: "view-dashboard-design",
    // The customer has to have a dashboard before it can be edited, so one is sent with the same
    // links for all three sizes of screen. No ID is passed on, unlike in the entry above, which
    // opens the same page.
    async open() {
      const links = [{ module: "widgets", componentName: "quick-links", data: "{}", style: "col-l-12" }];
      const layout = { name: null, titleName: null, layout: { large: links, medium: links, small: links } };
      await send("retail", "POST dashboards/user", { dashboardName: "1", dashboardDescription: "1", layout });
      return {};
    },
    button: "Edit my dashboard",
    theirs: "componentName",
  },
  "an order for units of a fund": {
    as: "retail",
    call: "PUT v1/accounts/investmentAccounts/{investmentAccountId}/instructions/{instructionId}",
    edit: "order-status",
    // The button is sought in the order's own row, as other rows may have one too, but the menu's
    // item on the whole screen. The agreement has to be ticked anew for the change.
    async choose() {
      const order = within(await screen.findByRole("row", { name: /WM10000001/ }));
      await userEvent.click(order.getByRole("button", { name: /^Actions for/ }));
      await userEvent.click(await screen.findByRole("menuitem", { name: "Click To Edit" }));
      await tick(/I agree/);
    },
    theirs: "installments",
  },
  "a user's alerts about accounts": {
    as: staff,
    call: "PUT v1/users/{userId}/alertSubscriptions/{moduleId}",
    edit: "alerts-choice",
    // The offer is read for the same user and module that the page gets. These must stay in step,
    // or the page would show the choices of another user or module.
    open: async () => ({
      moduleId: "CH",
      userId: "retail",
      currency: "INR",
      offer: await told(staff, "v1/users/retail/alertSubscriptions/CH"),
    }),
    // Clicks the second switch on the page, counting from 0, and not the first as in the entry for
    // currencies.
    choose: async () => userEvent.click((await screen.findAllByRole("switch"))[1]!),
    theirs: "channels",
  },
});
