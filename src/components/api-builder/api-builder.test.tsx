/*
 * Operates the API group, service and script screens as a user would, and checks what they show
 * and what the simulated bank receives. In these tests, a change by `adminapprover` is completed
 * at once, while one by `adminmaker` waits for approval, which is why some of them go on as the
 * other user. `cleanup` removes the rendered page before the same test opens another one.
 */
import { cleanup, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test, vi } from "vitest";
import { bank } from "@/test/bank";
import { beside, choose, enter, menu, open, openNewestRequest, pick, press, sentBack, type } from "@/test/open";

test("a group's secret is never shown, and stays if no other is entered", async () => {
  await open("api-group-create", { as: "adminapprover", params: { id: "1" } });
  await press("Edit");
  // 70000 is above 65535, the highest port that `isPort` accepts, so the form has to refuse it
  // before 8443 is saved.
  await enter("Host Port", "70000");
  await press("Save");
  expect(await screen.findByText("Please enter a valid Host Port")).toBeVisible();
  await enter("Host Port", "8443");
  await press("Save");
  await press("Confirm");
  await screen.findByText("Completed");
  // The token wasn't touched, so the mask is sent in its place.
  expect(bank.sent("PUT apiGroups/1")).toEqual([expect.objectContaining({ hostPort: "8443", token: "********" })]);
  // Looks through the markup and not just the visible text, so a secret in an attribute would be
  // found, too.
  expect(document.body.innerHTML).not.toContain("rates-secret");

  cleanup();
  await open("api-group-create", { as: "adminapprover", params: { id: "1" } });
  await press("Edit");
  await pick("No");
  await press("Save");
  await press("Confirm");
  await screen.findByText("Completed");
  // The bank's list of requests outlives `cleanup`, so this second save is at index 1. Choosing No
  // has emptied the type and the token.
  expect(bank.sent("PUT apiGroups/1")[1]).toMatchObject({ authorizationRequired: "N", authorizationType: "", token: "" });
});

test("an approver sees that a group has a new token, and its maker has to enter it again if the request is sent back", async () => {
  await open("api-group-create", { as: "adminmaker", params: { id: "1" } });
  await press("Edit");
  await type("Token", "another-secret");
  await press("Save");
  await press("Confirm");
  await screen.findByText("Pending for Approval");
  expect(bank.sent("PUT apiGroups/1")).toEqual([expect.objectContaining({ token: "another-secret" })]);
  await openNewestRequest("adminapprover");
  // The approver learns that the token is new, but sees the mask instead of `another-secret`.
  expect(await beside("Token")).toMatch(/\*{8}.*A new one/);
  expect(screen.queryByText("Password"), "the group has no password").toBeNull();
  cleanup();
  await sentBack("adminmaker", "adminapprover");
  // The request comes back without its token. Saving straight away then marks the empty field as
  // invalid, so the maker can't send the group without entering the token again.
  expect(await screen.findByLabelText("Token")).toHaveValue("");
  await press("Save");
  expect(await screen.findByLabelText("Token")).toBeInvalid();
});

test("a new service awaits approval, and its approver sees the details", async () => {
  await open("api-builder-create", { as: "adminmaker" });
  await choose("API Group Name", "Weather");
  await enter("Service URL", "/weather");
  await enter("Service Id", "WEATHER.READ");
  await enter("Service Name", "Weather");
  await enter("Task Code", "WE_I_TDY");
  await press("Save");
  await press("Confirm");
  await screen.findByText("Pending for Approval");
  await openNewestRequest("adminapprover");
  expect(await screen.findByText("WEATHER.READ")).toBeVisible();
  // The form stores the group's ID, so the approver's view has to turn it back into the name.
  expect(await beside("API Group Name")).toContain("Weather");
});

test("a group shows all details of its services, or says that it has none", async () => {
  await open("api-group-search", { as: "adminmaker" });
  expect(await screen.findByText(/a set of pass through API\(s\) falling under a module/)).toBeVisible();
  await choose("API Group Name", "All");
  await press("Search");
  await menu(/^Actions for Rates/, "Services");
  expect(await beside("Header")).toContain("Accept: application/json");
  await press("Edit");
  expect(await screen.findByRole("textbox", { name: "Service URL" })).toHaveValue("/rates/{currency}");
  cleanup();
  await open("api-group-search", { as: "adminmaker" });
  await press("Search");
  await menu(/^Actions for Weather/, "Services");
  expect(await screen.findByText("No Services are available under the selected group.")).toBeVisible();
});

test("a service's paths are tried on an example from a file", async () => {
  await open("api-builder-create", { as: "adminmaker" });
  const example = JSON.stringify({ payments: [{ amount: 12.5 }, { amount: 7 }], party: { id: "000900" } });
  const input = await waitFor(() => document.querySelector<HTMLInputElement>("input[type=file]")!);
  await userEvent.upload(input, new File([example], "payment.json"));
  // The file is read asynchronously, so its text has to arrive in the field before the paths are
  // evaluated.
  await waitFor(() => expect(screen.getByRole("textbox", { name: /^JSON/ })).toHaveValue(example));
  // The example's party has an `id` but no `name`: the path is well formed, yet finds nothing.
  await enter("Party ID", "$.party.name");
  // `[[` types a single `[` in the syntax of user-event, so the field receives
  // `$.payments[*].amount`.
  await enter("Amount", "$.payments[[*].amount");
  await press("Evaluate");
  const result = screen.getByRole("region", { name: "JSON Result" });
  expect(within(result).getByText("Amount").nextSibling).toHaveTextContent("12.5, 7");
  expect(within(result).getByText("Party ID").nextSibling).toHaveTextContent("Nothing found there.");
  // The space is what `pathFault` refuses here.
  await enter("Currency", "party currency");
  await press("Save");
  expect(screen.getByText("Invalid JSON Path")).toBeVisible();
});

test("scripts are generated from a service's settings, even if a name contains an apostrophe", async () => {
  await open("code-generation-search", { as: "adminapprover" });
  await enter("Uri", "no address");
  await press("Review");
  expect(await screen.findByText("Invalid URI")).toBeVisible();
  expect(screen.getByText("Invalid Method Type")).toBeVisible();
  // `{{` types a single `{`, so the address becomes `/rates/{currency}`.
  await enter("Uri", "/rates/{{currency}");
  await choose("Method Type", "Get");
  await enter("Service Id", "RATES.READ");
  await enter("Rest Id", "treasury's");
  await press("Review");
  await press("Confirm");
  // The spy has to be in place before the download, as the test reads the script from the Blob
  // that's passed to `createObjectURL`.
  const written = vi.spyOn(URL, "createObjectURL");
  await press("Download Scripts");
  await waitFor(() => expect(written).toHaveBeenCalled());
  // The apostrophe is doubled, as in SQL, so that it doesn't end the quoted text after `treasury`.
  expect(await (written.mock.calls[0]![0] as Blob).text()).toContain("'treasury''s', '/rates/{currency}', 'GET'");
});
