/*
 * Takes service requests through their course against a test bank: raising and tracking, a lost
 * answer, sending back and approving again, and rejection by the staff. The tests open a screen by
 * its name, act through the helpers and check the texts that appear, and two of them also check
 * what the bank has received. The steps within a test build on each other, as `openNewestRequest`
 * relies on the request submitted just before.
 */
import { screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { bank, loseAnswer } from "@/test/bank";
import { agree, back, beside, choose, enter, open, openNewestRequest, pick, press, rowOf } from "@/test/open";

test("a customer can find a type of request by its name, send the request, and track it", async () => {
  await open("service-requests-base-main");
  await userEvent.type(await screen.findByRole("combobox", { name: "Search By Request Name" }), "proof");
  const found = await screen.findByRole("option", { name: "Address Proof Letter" });
  // Comparing the whole list shows that "proof" leaves a single option. Looking for the option
  // alone would also succeed in an unfiltered list.
  expect(screen.getAllByRole("option")).toEqual([found]);
  await userEvent.click(found);
  await press("Raise New Request");
  // This first attempt has no remarks, so the form has to stay open and ask for them.
  await press("Submit");
  expect(await screen.findByText("Please enter remarks")).toBeVisible();
  await enter("Remarks", "For the kitchen");
  await press("Submit");
  expect(await screen.findByText("Address Proof Letter submitted successfully.")).toBeVisible();
  expect(await beside("Status")).toContain("Open");
  expect(screen.getByText(/^SRV\d{9}$/)).toBeVisible();
  // `toMatchObject` also compares the length of the array, so exactly one request was sent and the
  // attempt without remarks didn't reach the bank. Fields that aren't listed here are ignored.
  expect(bank.sent("POST servicerequest")).toMatchObject([
    { requestType: "ADDRESS_PROOF", status: "PE", definition: { id: "SR-ADDRESS_PROOF" } },
  ]);
  await press("Track Service Requests");
  expect(await rowOf(/Address Proof Letter/)).toBeVisible(); // only the bank's catalogue contains this name
  // The test hasn't raised this request, so the list also contains those that were there before.
  expect(screen.getByRole("row", { name: /Loan Top Up/ })).toBeVisible();
});

test("if the response to a service request is lost, the customer can look for it among the requests", async () => {
  await open("service-requests-base-main");
  await choose("Search By Request Name", "Address Proof Letter");
  await press("Raise New Request");
  await enter("Remarks", "For the kitchen");
  // Has to come before Submit, since it concerns the answer to that very call.
  loseAnswer("POST servicerequest");
  await press("Submit");
  await press("Check Now");
  // The row shows that the bank has kept the request, although its answer was lost.
  expect(await rowOf(/Address Proof Letter/)).toBeVisible();
});

test("a request that was sent back still has its remarks, and can be sent and approved again", async () => {
  await open("service-requests-base-main", { as: "maker" });
  await choose("Search By Request Name", "Address Proof Letter");
  await press("Raise New Request");
  await enter("Remarks", "For the kitchen");
  await press("Submit");
  await screen.findByText("Pending for Approval");
  await openNewestRequest();
  await press("Request Modification");
  await screen.findByText("Sent Back for Modification.");
  // The maker opens the same request again, which now offers Edit because it was sent back.
  await openNewestRequest("maker");
  await press("Edit");
  // The remarks come from the entries that `submit` saved with the pending reference, and the
  // heading below comes from the definition saved with them.
  expect(await screen.findByRole("textbox", { name: "Remarks" })).toHaveValue("For the kitchen");
  expect(screen.getByRole("heading", { name: "Address Proof Letter" })).toBeVisible();
  await press("Submit");
  await screen.findByText("Pending for Approval");
  // Sending the request again starts a second approval, so it has to be opened once more before it
  // can be approved.
  await openNewestRequest();
  await press("Approve");
  expect(await beside("Status")).toBe("Under Progress"); // the bank's staff still have to carry it out
  expect(screen.getByText(/^SRV\d{9}$/)).toBeVisible();
});

test("the bank's staff can reject a customer's request with a remark, and the approver sees both the request and the decision", async () => {
  await open("service-requests-main", { as: "adminmaker" });
  await press("Search");
  await press("SRV000412007");
  // This decision isn't submitted. It is made only so that the next request can show that it
  // doesn't carry over.
  await pick("Reject");
  await back();
  await press("SRV000412006");
  expect(await screen.findByRole("radio", { name: "Approve" })).toBeChecked(); // the decision on the other request isn't kept
  await pick("Reject");
  await enter("Remarks", "Not yet");
  await press("Submit");
  expect(await screen.findByText("Are you sure you want to reject this request?")).toBeVisible();
  // Submit alone doesn't reject the request: the question has to be answered first.
  await agree("Reject");
  expect(await screen.findByText("Pending for Approval")).toBeVisible();
  expect(await beside("Approved/Rejected")).toBe("Rejected");
  // There is one PATCH, for the second request only. Its body contains the code `RE` for the
  // rejection and the remark as `note`.
  expect(bank.sent("PATCH servicerequest/SRV000412006")).toEqual([{ status: "RE", note: "Not yet" }]);
  await openNewestRequest("adminapprover"); // the approver also sees what the customer has requested
  expect(await screen.findByText("INR 5,00,000 for a new roof")).toBeVisible();
  expect(await beside("Severity")).toBe("High");
  expect(await beside("Approved/Rejected")).toBe("Rejected");
});
