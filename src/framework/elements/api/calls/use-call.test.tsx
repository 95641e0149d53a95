/*
 * Checks what happens after a call has failed: a refusal is shown anew, an unreadable response is
 * both shown and thrown, and a failed check doesn't block a form for good. The tests sign in to
 * the test bank, start calls through `CallButton`, `useCall` or a field in `FormPage`, and read
 * the outcome from the shared `messages` or from the page.
 */
import { act, renderHook, screen, waitFor } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { messages } from "@/base-models/messages";
import { baseService } from "@/base-models/service-base";
import { bank, signIn, tell } from "@/test/bank";
import { press } from "@/test/open";
import { show } from "@/test/show";
import { TextField } from "../fields/text-field";
import { FormPage } from "../forms/form-page";
import { CallButton } from "./call-button";
import { useCall } from "./use-call";

test("if the user tries again at once, the bank's refusal is shown again", async () => {
  signIn("retail");
  show(<CallButton onClick={() => baseService.fetch({ url: "parties/none/addresses" })}>Check</CallButton>);
  const said = () => messages.map(({ id }) => id);
  await press("Check");
  await waitFor(() => expect(said()).toHaveLength(1));
  const before = said();
  await press("Check");
  await waitFor(() => expect(said()).toHaveLength(1));
  // The number of messages can't show that the second refusal appeared, as `useCall` closes
  // earlier errors first and it is 1 both times. A new id can.
  expect(said()).not.toEqual(before);
});

test("a response that lacks required data shows a message, and the error is still reported", async () => {
  signIn("retail");
  tell("GET accounts/demandDeposit", () => ({}));
  const read: () => Promise<{ accounts?: object[] }> = () => baseService.fetch({ url: "accounts/demandDeposit" });
  const { result } = renderHook(() => useCall(async () => (await read()).accounts!.length));
  // The response is `{}`, so reading `length` of the missing `accounts` throws a TypeError.
  // `useCall` swallows a `FailedCall` but throws this on.
  await expect(act(result.current[0])).rejects.toThrow(TypeError);
  expect(messages.map(({ detail }) => detail)).toEqual(["We couldn't read the bank's response."]);
});

test("a check that failed is repeated when the form is sent again", async () => {
  signIn("retail");
  const onSubmit = vi.fn();
  const check = () => baseService.fetch({ url: "accounts/demandDeposit" }).then(() => false as const);
  show(
    <FormPage onSubmit={onSubmit}>
      <TextField label="Account" check={check} value="4121" onChange={() => {}} />
    </FormPage>,
  );
  // The failure holds for one read. The second Submit runs the check again, which then passes.
  bank.fail("GET accounts/demandDeposit");
  await press("Submit");
  expect(await screen.findByText("We couldn't check this. Please try again.")).toBeVisible();
  await press("Submit");
  await waitFor(() => expect(onSubmit).toHaveBeenCalledOnce());
});
