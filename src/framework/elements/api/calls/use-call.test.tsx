import { screen, waitFor } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { messages } from "@/framework/base-models/messages";
import { baseService } from "@/framework/base-models/service-base";
import { bank, signIn } from "@/test/bank";
import { press } from "@/test/open";
import { show } from "@/test/show";
import { TextField } from "../fields/text-field";
import { FormPage } from "../forms/form-page";
import { CallButton } from "./call-button";

test("what the bank refuses is said again to who tries again at once", async () => {
  signIn("retail");
  show(<CallButton onClick={() => baseService.fetch({ url: "parties/none/addresses" })}>Check</CallButton>);
  const said = () => messages.map(({ id }) => id);
  await press("Check");
  await waitFor(() => expect(said()).toHaveLength(1));
  const before = said();
  await press("Check");
  await waitFor(() => expect(said()).toHaveLength(1));
  expect(said()).not.toEqual(before);
});

test("what could not be checked is checked anew as soon as the form is sent again", async () => {
  signIn("retail");
  const onSubmit = vi.fn();
  const check = () => baseService.fetch({ url: "accounts/demandDeposit" }).then(() => false as const);
  show(
    <FormPage onSubmit={onSubmit}>
      <TextField label="Account" check={check} value="4121" onChange={() => {}} />
    </FormPage>,
  );
  bank.fail("GET accounts/demandDeposit");
  await press("Submit");
  expect(await screen.findByText("This could not be checked. Please try again.")).toBeVisible();
  await press("Submit");
  await waitFor(() => expect(onSubmit).toHaveBeenCalledOnce());
});
