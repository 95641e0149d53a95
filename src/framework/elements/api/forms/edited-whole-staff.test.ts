/*
 * Gives `testEditedWhole` a table of the records that staff maintain, each with the call that
 * updates it and the form that makes it. Where an entry has `first`, that function works the form
 * through the page by labels and roles, and each of its steps is awaited before the next. `open`
 * is either a small map of names or a function that builds an object from the record, sometimes
 * after reading it again. The text of this file is also data: `edited-whole.test.ts` reads it to
 * find out which calls are tested.
 */
import { loginPolicies } from "@sandbox/data/login-policies";
import { screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { fetchEvents } from "@/components/sms-banking/sms-banking-search/model";
import { fetchChoices, fetchMappings } from "@/components/usergroup-subject-map/mapping-base/model";
import { testEditedWhole } from "@/test/edited-whole";
import { choose, enter, press, tick } from "@/test/open";

const as = "adminapprover";

// Write each `call` as a literal in double quotes straight after `call: `, because
// `edited-whole.test.ts` finds it with a regular expression. A constant, a template string or
// single quotes would hide it there. The text is compared as it stands, so the placeholder names
// count too: `{kind}` in the locator's address can't be renamed here alone. A call that gets an
// entry here has to leave the list `others` in that file, or it's counted twice.
testEditedWhole({
  "an identity domain": {
    as,
    call: "PUT ext/v1/oauthpolicyadmin/updateIdentityDomain",
    make: "identity-domain-create",
    async first() {
      await press("Add");
      await choose("Token Type", "Access Token");
      // The label gives the format as hours and minutes, so this is one hour.
      await enter("Access Token Expiry Time, hh : mm", "01:00");
      await press("Done");
    },
    open: { domainName: "name" },
  },
  "a file identifier": {
    gone: { transactionType: "GONE", accountingType: "GONE" },
    as,
    call: "PUT v1/fileUploads/fileIdentifiers/{fileIdentifier}",
    make: "file-identifier-create",
    with: { partyId: "000900" },
    first: () => choose("Transaction Type", "Biller"),
    open: { fileIdentifier: "fileIdentifier" },
  },
  "a client": { as, call: "PUT ext/v1/oauthpolicyadmin/updateClient", make: "client-create", open: { clientId: "id" } },
  "a resource server": {
    gone: { idDomain: "GONE" },
    as,
    call: "PUT ext/v1/oauthpolicyadmin/updateResourceServer",
    make: "resource-server-create",
    listed: "ext/v1/oauthpolicyadmin/listResourceServer?identityDomainName=OPEN_BANKING",
    // Passes the whole record under one key, where most neighbours only map names.
    open: (selectedResourceServer: object) => ({ selectedResourceServer }),
  },
  "a goal category": {
    gone: { productId: "GONE" },
    as,
    call: "PUT v1/goals/categories/{categoryId}",
    make: "goal-category-create",
    listed: "goals/categories",
    open: { categoryId: "categoryId" },
  },
  "a spend category": {
    as,
    call: "PUT v1/expenditures/categories/{categoryId}",
    make: "spend-category-create",
    theirs: "name",
    listed: "expenditures/categories",
    open: { categoryId: "categoryId" },
  },
  "a touch point": { gone: { scope: "GONE" }, as, call: "PUT v1/accessPoints/{id}", make: "access-point-create", open: { id: "id" } },
  "a group of touch points": {
    gone: {
      accessPoints: [
        { id: "GONE", type: "INT" },
        { id: "GONE2", type: "INT" },
      ],
    },
    as,
    call: "PUT v1/accessPointGroups/{id}",
    make: "access-point-group-view",
    open: { id: "accessPointGroupId" },
  },
  "a biller": {
    gone: {
      currency: "GONE",
      paymentMethodsList: [{ paymentType: "GONE" }],
      areaCategoryDetails: [{ categoryId: "GONE", areaName: "Pune" }],
    },
    as,
    call: "PUT v1/billers/{billerId}",
    make: "biller-create",
    listed: "billers",
    open: { billerId: "id" },
    once: [".type", ".accountNumber", ".validationUrl"],
  },
  "an approval rule": {
    gone: { workflowDto: { workFlowId: "GONE", name: "Two levels" } },
    as,
    call: "PUT v1/approvalRules/{ruleId}",
    make: "rules-admin-create",
    listed: "approvalRules",
    open: { ruleId: "ruleId" },
  },
  "a workflow": {
    gone: { steps: [{ sequenceNo: "1", userGroup: { unary: true, users: [{ userId: "GONE" }] } }] },
    as,
    call: "PUT v1/approvalWorkflows/{workflowId}",
    make: "workflow-admin-view",
    async first() {
      // `findAllByRole` waits until there is at least one match and rejects if none appears, so
      // index 0 exists. The choice goes by position: another combobox placed before this one would
      // be clicked instead.
      await userEvent.click((await screen.findAllByRole("combobox"))[0]!);
      await userEvent.click((await screen.findAllByRole("option"))[0]!);
    },
    listed: "approvalWorkflows",
    open: { workFlowId: "workFlowId" },
  },
  "a user group": {
    as,
    call: "PUT v1/userGroups/{userGroupId}",
    make: "admin-user-group-view",
    async first() {
      // The users are added strictly one after the other. Starting both at once would mix their
      // clicks, as both passes use the same button and the same field.
      for (const name of ["Anita Bose", "Manoj Kulkarni"]) {
        await press("Add");
        await choose("Add User", name);
      }
    },
    listed: "userGroups",
    open: { id: "id" },
  },
  "a transaction group": {
    gone: { taskDTOs: [{ id: "GONE" }] },
    as,
    call: "PUT v1/taskGroups/{name}",
    make: "transaction-group-create",
    first: () => tick("Bill Payment"),
    open: { id: "name" },
  },
  "an enterprise role": {
    as,
    call: "PUT v1/enterpriseRoles/{id}",
    make: "enterprise-role-create",
    listed: "enterpriseRoles",
    open: { id: "enterpriseRoleId" },
  },
  "an application role": {
    as,
    call: "PUT v1/applicationRolePolicies",
    make: "application-role-create",
    listed: "applicationRoles?isLocal=true",
    edit: "application-role-read",
    open: { appRoleId: "applicationRoleId" },
  },
  "a company's user": {
    gone: { applicationRoles: ["GONE"], segmentCode: "GONE" },
    as,
    call: "PUT v1/users/{userId}",
    make: "users",
    async first() {
      await choose("User Type", "Corporate User");
      await press("Create");
      // Waits for the heading, so that typing starts only when the page for the new user is shown.
      await screen.findByRole("heading", { name: "Create New User" });
      await enter("Customer ID", "000900");
      await press("Fetch");
      await enter("User ID", "leela.n");
      await press("Check Availability");
      // A string has to match an element's whole text, so the button "Check Availability" doesn't
      // end this wait; only the result does.
      await screen.findByText("Available");
      await choose("Global", "Corporate High Value");
      await tick("Maker");
      await tick("Internet Banking");
    },
    edit: "user-read",
    open: { username: "username" },
  },
  "the subjects of a user group": {
    gone: { groupId: "GONE", subjects: ["GONE"] },
    as,
    call: "PUT v1/userGroupSubjectMap/{mappingId}",
    make: "mapping-base",
    first: () => press("Create"),
    edit: "mapping-update",
    async open({ mappingCode }: { mappingCode: string }) {
      // Reads the mapping again by its code and takes the first result.
      const [mapping] = await fetchMappings({ mappingCode, mappingDescription: "", groupId: "" });
      // The choices are spread last, so they replace members of the same name in the mapping.
      return { mapping: { ...mapping, ...(await fetchChoices()) } };
    },
    keys: ["mappingCode"],
  },
  "a segment": {
    gone: { roles: [{ appRoleId: "GONE" }] },
    as,
    call: "PUT v1/segments/{code}",
    make: "create-segments",
    open: { code: "code" },
  },
  "a message": {
    as,
    call: "PUT v1/applicationMessages/{code}",
    make: "application-message-create",
    open: (wanted: object) => ({ wanted }),
    keys: ["code"],
  },
  "an API group": { as, call: "PUT v1/apiGroups/{id}", make: "api-group-create", listed: "apiGroups", open: { id: "id" } },
  "an API service": {
    gone: { groupId: "GONE" },
    as,
    call: "PUT v1/apiServices/{id}",
    make: "api-builder-create",
    listed: "apiServices",
    open: { id: "id" },
  },
  "a merchant": {
    as,
    call: "PUT v1/payments/merchants/{merchantCode}",
    make: "merchant-new-dashboard",
    open: { merchantCode: "merchantCode" },
  },
  "an alert": {
    as,
    call: "PUT v1/alerts/{id}",
    make: "alert-template",
    async first() {
      // The expression matches any button whose name contains "Add", whatever else it says.
      // Several may match, and the first on the page is used.
      await userEvent.click((await screen.findAllByRole("button", { name: /Add/ }))[0]!);
      await enter("Data Attribute", "Amount");
    },
    open: { id: "id" },
  },
  "a reply to missed calls": {
    as,
    call: "PUT v1/smsBanking/events/{id}",
    make: "sms-banking-event",
    with: {
      event: { channel: "MISSED_CALL", description: "", input: "", contactNumber: "", locale: "en", response: "", dataAttributes: [] },
    },
    // Ignores what it's given and takes the last event of the channel. This relies on the order of
    // the list: the event to be edited has to be at its end. With an empty list, `event` would be
    // undefined.
    open: async () => ({ event: (await fetchEvents("MISSED_CALL")).at(-1) }),
  },
  "a mailer": {
    as,
    call: "PUT v1/mailers/{messageId}",
    make: "view",
    async first() {
      // The click is needed for the focus, as `paste` inserts its text into the element that is
      // active at that moment.
      await userEvent.click(await screen.findByRole("textbox", { name: "Mail Body" }));
      await userEvent.paste("Closed.");
    },
    listed: "mailers",
    // Unwraps the identifier: `{ messageId: { value: "7" } }` becomes `{ messageId: "7" }`.
    open: ({ messageId }: { messageId: { value: string } }) => ({ messageId: messageId.value }),
  },
  "an ATM": {
    gone: { supportedServices: [{ id: "GONE", name: "Lockers" }] },
    as,
    call: "PUT v1/locator/{kind}/{id}",
    make: "location-add",
    listed: "locator",
    edit: "location-read",
    open: { id: "id", type: "type" },
  },
  "a password policy": {
    gone: { enterpriseRoles: ["GONE"] },
    as,
    call: "PUT v1/passwordPolicy/{id}",
    make: "password-policy-create",
    // Shortens the imported array itself, so whatever else uses that array sees the change; a copy
    // would have no effect there. `splice(1)` keeps the item at index 0 and removes the rest: of
    // four policies, one stays.
    first: async () => loginPolicies.splice(1), // each role already has a policy
    listed: "passwordPolicies",
    open: { id: "policyId" },
  },
  "a limit package": {
    as,
    call: "PUT v1/limitPackages/{packageId}",
    make: "limit-package",
    with: { action: "CREATE" },
    async first() {
      await enter("Limit Package Code", "100");
      await choose("Touch Point", "Internet Banking");
      await choose("Currency", "Indian Rupee");
      await choose("Transaction Name", "Internal Transfer");
      // Far enough ahead to be in the future on whatever day the test runs.
      await enter("Effective Date", "2090-01-01");
      await choose("Cumulative Limit Daily", "1007");
    },
    listed: "limitPackages",
    // Passes the whole record, with the action for changing it instead of the `CREATE` with which
    // it was made.
    open: (data: object) => ({ data, action: "EDIT" }),
  },
});
