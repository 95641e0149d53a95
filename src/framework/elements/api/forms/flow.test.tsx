/*
 * Checks that a flow built from another flow's rules works from entry to sending, with the bank
 * calls replaced by mocks. `variant` spreads the rules of `product` and adds a remark; `open`
 * renders its form or its review in a mocked dashboard. The mocks are shared by both tests and not
 * reset here, so the call counts in the first test rely on no earlier calls.
 */
import { screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test, vi } from "vitest";
import { NamedComponent, provide } from "@/framework/component";
import { show } from "@/test/show";
import { field } from "../fields/field";
import { RadioField } from "../fields/radio-field";
import { TextField } from "../fields/text-field";
import { flow } from "./flow";

const answer = { status: { result: "SUCCESSFUL" }, getResponseStatus: () => 200, getResponseHeader: () => null };
const fetchReasons = vi.fn(async () => [{ code: "LOST", description: "Lost" }]);
/**
 * The fee depends on the reason, so a 250 on screen shows that "LOST" reached this call.
 */
const fetchFee = vi.fn(async ({ reason }: { reason: string }) => ({ fee: reason === "LOST" ? 250 : 0 }));
const send = vi.fn(async (_: { reason: string }) => answer);

const product = flow({
  transactionName: "Order a Card",
  lists: { reasons: fetchReasons },
  initialValues: (_: object) => ({ reason: "" }),
  // `reasons.value` is undefined until the list has loaded, so the field starts without options.
  fields: (entered, _, { reasons }) => <RadioField label="Reason" options={reasons.value ?? []} {...field(entered, "reason")} />,
  request: ({ reason }) => ({ reason }),
  reviewData: fetchFee,
  rows: ({ reason }, { reasons, fee }) => [
    { label: "Reason", value: reason, options: reasons },
    { label: "Fee", value: fee },
  ],
  send,
});
const { rules } = product;
const variant = flow({
  ...rules,
  initialValues: () => ({ ...rules.initialValues({}), remark: "" }),
  fields: (entered, params, lists) => (
    <>
      {rules.fields(entered, params, lists)}
      <TextField label="Remark" {...field(entered, "remark")} />
    </>
  ),
  // Replaces the product's function, which returns only the reason: the remark would otherwise be
  // neither reviewed nor sent.
  request: ({ reason, remark }) => ({ reason, remark }),
  rows: (request, known) => [...rules.rows(request, known), { label: "Remark", value: request.remark }],
});

function open(name: "order" | "review-order", params: object) {
  // `loadNamed` only records its arguments, so "Review" opens nothing here and a test has to open
  // the review itself.
  const dashboard = { headerName: "", hideDetails: vi.fn(), loadComponent: vi.fn(async () => {}), loadNamed: vi.fn(async () => {}) };
  provide("order", "cards", variant.form);
  provide("review-order", "cards", variant.review);
  const { unmount } = show(<NamedComponent name={name} family="cards" params={params} />, dashboard);
  return { dashboard, unmount };
}

test("a variant's field is entered, reviewed and sent with the product's", async () => {
  const { dashboard, unmount } = open("order", {});
  await userEvent.click(await screen.findByRole("radio", { name: "Lost" }));
  await userEvent.type(screen.getByRole("textbox", { name: "Remark" }), "On a trip");
  await userEvent.click(screen.getByRole("button", { name: "Review" }));
  const [, params] = dashboard.loadNamed.mock.calls[0] as unknown as [string, { data: object }];
  expect(params.data).toEqual({ reason: "LOST", remark: "On a trip" });
  // With the form still on the page, `getByText("Reason")` could match twice and throw.
  unmount();
  open("review-order", params);
  // Needs no waiting: the maker's review takes the lists and names from `params`, and without a
  // `before` rule it has nothing to read.
  expect(screen.getByText("Reason").nextSibling).toHaveTextContent("Lost");
  expect(screen.getByText("Remark").nextSibling).toHaveTextContent("On a trip");
  await userEvent.click(screen.getByRole("button", { name: "Proceed" }));
  // `{}` also matches a step whose `isNew` and `isDeletion` are undefined.
  expect(send).toHaveBeenCalledExactlyOnceWith(params.data, {});
  expect(screen.getByText("Fee").nextSibling).toHaveTextContent("250");
  // One call each, as the review reuses what the form has read.
  for (const read of [fetchReasons, fetchFee]) expect(read).toHaveBeenCalledTimes(1);
});

test("an approver sees names and figures as read from the bank, not those of the maker's page", async () => {
  const forged = { reasons: [{ code: "LOST", description: "Harmless" }] };
  open("review-order", { mode: "approval", data: { reason: "LOST", remark: "On a trip" }, lists: forged, names: { fee: 1 } });
  // In approval mode the review ignores the passed lists and names and reads them again, so the
  // first row has to be awaited.
  expect((await screen.findByText("Reason")).nextSibling).toHaveTextContent("Lost");
  expect(screen.getByText("Fee").nextSibling).toHaveTextContent("250");
  expect(screen.getByText("Remark").nextSibling).toHaveTextContent("On a trip");
});
