/*
 * Drives the date field and the date range as a user does, by typing, clicking and leaving fields,
 * and compares the bound observable record with what the page shows. The record holds dates such
 * as "2026-02-01", while the text box shows "01 Feb 2026". The bank's date is set anew before each
 * test, as the calendar's first day, the presets and the century of a short year are worked out
 * from it.
 */
import { screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { observable } from "mobx";
import { beforeEach, expect, test } from "vitest";
import { configuration } from "@/base-models/constants/constants";
import { show } from "@/test/show";
import { DateField } from "./date-field";
import { DateRange } from "./date-range";
import { field } from "./field";

beforeEach(() => {
  // Months count from 0, so this is 14 February.
  configuration.currentServerDate = new Date(2026, 1, 14, 12);
});

const box = (name: string) => screen.getByRole("textbox", { name });

test("a typed date is formatted and checked against its limits, and a text that isn't a date is refused", async () => {
  const user = userEvent.setup();
  const card = observable({ expiry: "2026-03-05T00:00:00" });
  show(<DateField label="Expiry" min="2026-01-01" max={new Date(2026, 11, 31)} {...field(card, "expiry")} />);
  expect(box("Expiry")).toHaveValue("05 Mar 2026");
  await user.clear(box("Expiry"));
  await user.type(box("Expiry"), "1/2/27");
  // While the user is typing, a year of two digits isn't accepted, so the record stays empty until
  // the field is left.
  expect(card.expiry).toBe("");
  await user.tab();
  expect(card.expiry).toBe("2027-02-01");
  expect(box("Expiry")).toHaveValue("01 Feb 2027");
  // The limits don't hold the date back: it's already in the record, and only the message tells
  // that it's too late.
  expect(box("Expiry")).toHaveAccessibleDescription("Enter a date from 01 Jan 2026 to 31 Dec 2026.");
  await user.clear(box("Expiry"));
  await user.type(box("Expiry"), "soon");
  await user.tab();
  expect(box("Expiry")).toHaveAccessibleDescription("Please enter a valid date.");
  // A text that can't be read stays in the box to be corrected; leaving the field replaces only
  // readable or empty text.
  expect(box("Expiry")).toHaveValue("soon");
});

test("a date that doesn't exist is refused when the user leaves the field", async () => {
  const card = observable({ expiry: "" });
  show(<DateField label="Expiry" {...field(card, "expiry")} />);
  await userEvent.type(box("Expiry"), "31 Feb 2027");
  await userEvent.tab();
  expect(box("Expiry")).toHaveAccessibleDescription("Please enter a valid date.");
});

test("a date is picked from the calendar, which opens at the bank's current date", async () => {
  const user = userEvent.setup();
  const card = observable({ expiry: "" });
  show(<DateField label="Expiry" min="2026-02-10" {...field(card, "expiry")} />);
  await user.click(screen.getByRole("button", { name: "Choose date" }));
  // The calendar is loaded lazily, so its days have to be awaited. The arrow key below starts from
  // the focused day.
  const today = await screen.findByRole("button", { name: /Saturday, 14 Feb 2026/ });
  await waitFor(() => expect(today).toHaveFocus());
  expect(screen.getByRole("button", { name: /09 Feb 2026/ })).toBeDisabled();
  expect(screen.getByRole("combobox", { name: "Month" })).toHaveDisplayValue("February");
  expect(screen.getByRole("combobox", { name: "Year" })).toHaveDisplayValue("2026");
  await user.keyboard("{ArrowRight}{Enter}");
  expect(card.expiry).toBe("2026-02-15");
  await waitFor(() => expect(box("Expiry")).toHaveFocus());
});

test("a period is chosen from the presets, or entered as two dates in the right order", async () => {
  const user = userEvent.setup();
  const search = observable({ from: "", to: "" });
  show(<DateRange from={field(search, "from")} to={field(search, "to")} presets={["currentMonth", "previousMonth", "previousQuarter"]} />);
  const choose = async (name: string) => {
    await user.click(screen.getByRole("combobox", { name: "Period" }));
    await user.click(await screen.findByRole("option", { name }));
  };
  await choose("Previous Quarter");
  // January is 0, so February (1) gives 1 - 1 - 3 = -3, which is October 2025. The end is day 0 of
  // January 2026, the last of December.
  expect(search).toEqual({ from: "2025-10-01", to: "2025-12-31" });
  await choose("Current Month");
  // The month would end on 28 February, but a period never goes beyond today.
  expect(search).toEqual({ from: "2026-02-01", to: "2026-02-14" });
  expect(screen.queryByRole("textbox", { name: "From Date" })).not.toBeInTheDocument();
  await choose("Select Date Range");
  await user.type(box("From Date"), "5 feb 2026");
  // The first date serves as the lower limit of the second.
  await user.type(box("To Date"), "4 feb 2026");
  await user.tab();
  expect(box("To Date")).toHaveAccessibleDescription("Enter a date on or after 05 Feb 2026.");
});

test("the initial dates of a search can be replaced by typing", async () => {
  const user = userEvent.setup();
  // These dates fit no preset, so the date fields are shown without a choice in the list. They
  // must also stay while the first one is cleared.
  const search = observable({ from: "2026-01-14", to: "2026-02-14" });
  show(<DateRange from={field(search, "from")} to={field(search, "to")} presets={["currentMonth"]} />);
  await user.clear(box("From Date"));
  await user.type(box("From Date"), "1 feb 2026");
  await user.tab();
  expect([search.from, box("From Date")]).toEqual(["2026-02-01", expect.objectContaining({ value: "01 Feb 2026" })]);
});
