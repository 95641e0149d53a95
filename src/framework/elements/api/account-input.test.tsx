/*
 * Checks in a rendered form how a customer chooses an account, from an empty required field to a
 * form that is sent. A helper renders a form with this one field and hands back the observable
 * behind it with two spies. The test submits, chooses and submits again, so the same form is seen
 * refusing and then accepting.
 */
import { screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { observable, observableRef } from "mobx";
import { expect, test, vi } from "vitest";
import { signIn } from "@/test/bank";
import { show } from "@/test/show";
import type { Account } from "./account";
import { AccountInput, type AccountInputProps } from "./account-input";
import { field } from "./field";
import { FormPage } from "./form-page";

const select = () => screen.getByRole<HTMLInputElement>("combobox", { name: "Select Account" });

/** A form with nothing but the account. */
function open(props: Partial<AccountInputProps<Account>> = {}) {
  // observableRef keeps the chosen record as the plain object that it is, while the choice of
  // another one is still observed.
  const vm = observable({ account: null as Account | null }, { account: observableRef });
  const onSubmit = vi.fn();
  const changed = vi.fn();
  show(
    <FormPage onSubmit={onSubmit}>
      <AccountInput required taskCode="CH_N_CIN" {...props} {...field(vm, "account", changed)} />
    </FormPage>,
  );
  return { vm, onSubmit, changed };
}

test("an account is chosen by its number, nickname and balance, and its record is at hand", async () => {
  signIn("retail");
  const { vm, onSubmit } = open();
  await userEvent.click(screen.getByRole("button", { name: "Submit" }));
  await waitFor(() => expect(select()).toBeInvalid());
  await userEvent.click(select());
  // The pattern fixes the order within an option's name: number, balance, nickname.
  const option = await screen.findByRole("option", { name: /xxxxxxxx4121.*₹ [\d,]+\.\d\d.*Household/ });
  expect(screen.getAllByRole("option")).toHaveLength(2); // the closed one can't be used
  await userEvent.click(option);
  expect(select()).toHaveValue("xxxxxxxx4121 - Household");
  expect(select()).toHaveAccessibleDescription(/^Balance : ₹ [\d,]+\.\d\d$/);
  expect(vm.account).toMatchObject({ branchCode: "1001", partyName: "Asha Verma" });
  await userEvent.click(screen.getByRole("button", { name: "Submit" }));
  await waitFor(() => expect(onSubmit).toHaveBeenCalledOnce());
});
