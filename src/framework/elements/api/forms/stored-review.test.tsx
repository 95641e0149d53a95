/*
 * Checks `StoredReview` with a small payee review: which transaction records are read as of, and
 * what the surrounding screen receives for the approver's decision. Both tests register the review
 * first, as it is looked up by name.
 */
import { screen } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { state } from "@/base-models/service/state";
import { provide } from "@/framework/component";
import { show } from "@/test/show";
import { Review } from "./review";
import { reviewScreen } from "./review-screen";
import { StoredReview } from "./stored-review";

const review = reviewScreen<{ name: string }>((payee, send) => (
  <Review rows={[{ label: "Name", value: payee.name }]} transactionName="Add Payee" onConfirm={send} />
));

test("while a decided request is shown, records are read as they were on its day, and afterwards as they are now", () => {
  provide("review-payee", "payments", review);
  const { unmount } = show(<StoredReview name="review-payee" family="payments" data={{ name: "Ravi" }} decided="12" onShown={() => {}} />);
  expect(state.reviewed).toBe("12");
  // Unmounting runs the cleanup of the effect in `AsOf`. Without it, later screens would still
  // read records as of transaction 12.
  unmount();
  expect(state.reviewed).toBe("");
});

test("an approver sees the stored request, and the confirm screen of the decision repeats its rows", () => {
  provide("review-payee", "payments", review);
  const onShown = vi.fn();
  show(<StoredReview name="review-payee" family="payments" data={{ name: "Ravi" }} onShown={onShown} />, { headerName: "Approvals" });
  expect(screen.getByText("Ravi")).toBeVisible();
  expect(screen.queryByRole("button")).toBeNull();
  // `ApproverReview` hands over its function after each of its renders, so only the last call is
  // sure to hold the current one.
  const [conclude] = onShown.mock.lastCall!;
  const rows = [{ label: "Name", value: "Ravi" }];
  const transactionResponse = { getResponseStatus: () => 200 };
  expect(conclude(transactionResponse)).toEqual({ transactionResponse, transactionName: "Add Payee", confirmScreenDetails: rows });
});
