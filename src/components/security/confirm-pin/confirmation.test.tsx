/*
 * Checks for PINs and patterns that a wrong repetition enrols nothing, and that a right one
 * afterwards calls enrollUser once with the token and the value.
 */
import { act, fireEvent, screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test, vi } from "vitest";
import { open, press } from "@/test/open";

test("a PIN is set up only if both entries match", async () => {
  const enrollUser = vi.fn();
  const dashboard = await open("security-menu");
  // The PIN screen expects enrollUser on its opener, so it is passed as the third argument. The
  // pattern screen below takes it from its params.
  await act(() => dashboard.loadComponent("confirm-pin", { setPin: "13579", maxlength: 5, JWTToken: "token" }, { enrollUser }));
  await userEvent.click(await screen.findByLabelText("Confirm Pin", { selector: "input" }));
  await userEvent.keyboard("13578");
  expect(await screen.findByText("Pin did not Match")).toBeVisible();
  expect(enrollUser).not.toHaveBeenCalled();
  // Typed without another click, so the field must have been emptied and kept its focus.
  await userEvent.keyboard("13579");
  expect(enrollUser).toHaveBeenCalledExactlyOnceWith("token", "13579");
});

test("a pattern is set up only if both drawings match", async () => {
  const enrollUser = vi.fn();
  await open("confirm-pattern", { params: { setPattern: "1478", JWTToken: "token", enrollUser } });
  // Draws by keyboard: Space adds the dot whose label ends with the number, and Enter finishes the
  // drawing.
  const draw = (dots: string) => {
    for (const dot of dots) fireEvent.keyDown(screen.getByRole("button", { name: new RegExp(`${dot}$`) }), { key: " " });
    fireEvent.keyDown(screen.getByRole("button", { name: /1$/ }), { key: "Enter" });
  };
  draw("1236");
  expect(screen.getByRole("button", { name: "Proceed" })).toBeDisabled();
  draw("1478");
  await press("Proceed");
  expect(enrollUser).toHaveBeenCalledExactlyOnceWith("token", "1478");
});
