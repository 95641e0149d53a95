/*
 * Checks with a click counter below a select field that the rest of a multiple click is swallowed
 * after an option was clicked, and that later clicks get through.
 */
import { fireEvent, screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test, vi } from "vitest";
import { show } from "@/test/show";
import { SelectField } from "./select-field";

test("the second tap of a double tap on an option doesn't press the button that lay below the list, but the next tap does", async () => {
  const pay = vi.fn();
  show(
    <>
      <SelectField label="Card" options={[{ value: "1", label: "Gold" }]} value={() => ""} onChange={() => {}} />
      <button type="button" onClick={pay}>
        Pay
      </button>
    </>,
  );
  await userEvent.click(screen.getByRole("combobox", { name: "Card" }));
  await userEvent.click(await screen.findByRole("option", { name: "Gold" }));
  const button = screen.getByRole("button", { name: "Pay" });
  // `detail` is the click count; 2 marks the second click of a double tap.
  fireEvent.click(button, { detail: 2 });
  expect(pay).not.toHaveBeenCalled();
  // A first click elsewhere ends the suppression, so both of these count.
  fireEvent.click(button, { detail: 1 });
  fireEvent.click(button, { detail: 2 });
  expect(pay).toHaveBeenCalledTimes(2);
});
