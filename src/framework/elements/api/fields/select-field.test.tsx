/*
 * Drives select fields through the rendered page, as a user would, and then compares what the page
 * shows with what the bound record holds. The records are MobX observables, and `field` ties one
 * property of a record to one control. Options are passed as an array, as `undefined` while they
 * are awaited, or as a reading whose answers the test supplies, so that a test can settle the
 * order of events itself. Where a form is involved, a call of `onSubmit` is the sign that
 * validation let the input through.
 */
import { MantineProvider } from "@mantine/core";
import { act, render, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { observable, observableRef, runInAction } from "mobx";
import { observer } from "mobx-react-lite";
import { expect, test, vi } from "vitest";
import { PartialResult, reading } from "@/base-models/calls/reading";
import { bidi } from "@/base-models/formatters";
import { FailedCall } from "@/base-models/request";
import { theme } from "@/framework/theme";
import { show } from "@/test/show";
import type { Option } from "../display/options";
import { FormPage } from "../forms/form-page";
import { dependentOptions } from "./dependent-options";
import { field } from "./field";
import { MobileInput } from "./mobile-input";
import { newMobileNumber } from "./mobile-number";
import { MultiSelectField } from "./multi-select-field";
import { SelectField } from "./select-field";
import { Demanded } from "./validation-group";

/**
 * Searches the page anew at each call and throws unless exactly one field matches, so the tests
 * for an absent field use `queryByRole` instead.
 */
const select = (name: string) => screen.getByRole<HTMLInputElement>("combobox", { name });
/**
 * Waits for the option, as it may appear only some time after the click. The name has to match as
 * a whole: "Agra" doesn't find "Old Agra".
 */
const choose = async (name: string, option: string) => {
  await userEvent.click(select(name));
  await userEvent.click(await screen.findByRole("option", { name: option }));
};

test("a value is kept until its options arrive, and cleared if its option disappears later", async () => {
  // Only the reference to the options is observed, so a test has to assign a new array; a change
  // inside the old one would go unnoticed.
  const vm = observable({ options: undefined as Option[] | undefined, card: "D" }, { options: observableRef });
  const onSubmit = vi.fn();
  const Form = observer(() => (
    <FormPage onSubmit={onSubmit}>
      <SelectField label="Card" required options={vm.options} {...field(vm, "card")} />
    </FormPage>
  ));
  show(<Form />);
  // The record already holds "D", but without options there is no label to show for it.
  expect(select("Card")).toHaveValue("");
  await userEvent.click(screen.getByRole("button", { name: "Submit" }));
  // The submission is only put off: once the options have arrived, `onSubmit` is called below
  // without a second click.
  expect(onSubmit).not.toHaveBeenCalled();
  vm.options = [
    { code: "C", description: "Credit" },
    { code: "P", description: "Prepaid" },
    { code: "D", description: "Debit" },
  ];
  await waitFor(() => expect(select("Card")).toHaveValue("Debit"));
  await waitFor(() => expect(onSubmit).toHaveBeenCalledOnce());
  // Leaves "C" and "P", so the record's "D" has lost its option.
  vm.options = vm.options.slice(0, 2);
  await waitFor(() => expect(select("Card")).toHaveValue(""));
  await userEvent.click(screen.getByRole("button", { name: "Submit" }));
  // Now the list is there, so the empty field is refused instead of waiting.
  await waitFor(() => expect(select("Card")).toBeInvalid());
  await choose("Card", "Credit");
  expect(select("Card")).toBeValid();
  expect(vm.card).toBe("C");
  vm.options = vm.options.slice(1); // the only option that is left is chosen automatically
  // The record held "C", which was just removed, so the automatic choice also takes the place of
  // an earlier one.
  await waitFor(() => expect(vm.card).toBe("P"));
});

// Each row holds the end of the test's title, the call that reads the options, and the name of the
// button that is expected, or null for none.
test.each([
  ["is left out if the bank has no list of options", async () => [], null],
  ["isn't required if its options can't be read", () => Promise.reject(new FailedCall(500)), "Try again"],
])("a choice with `describes` %s", async (_, call, offered) => {
  const reasons = reading<Option[]>(call);
  const onSubmit = vi.fn();
  show(
    <FormPage onSubmit={onSubmit}>
      <SelectField label="Reason" required describes options={reasons} {...field(observable({ reason: "" }), "reason")} />
    </FormPage>,
  );
  // Nothing has been read up to here; `act` lets the answer or the failure reach the page before
  // it is examined.
  await act(() => reasons.read());
  // An input has no text content, so "" means that the field is there, and `undefined` that it
  // isn't.
  expect(screen.queryByRole("combobox")?.textContent).toBe(offered ? "" : undefined);
  expect(screen.queryByRole("button", { name: "Try again" })?.textContent ?? null).toBe(offered);
  await userEvent.click(screen.getByRole("button", { name: "Submit" }));
  // The form goes through in both cases although the field is `required` and the reason is still
  // empty.
  await waitFor(() => expect(onSubmit).toHaveBeenCalledOnce());
});

test("with `hideIfEmpty`, a field and those that depend on it disappear if the bank has no such list, but the field is required while the list can't be read", async () => {
  // Used up from the front: the first read fails, and the one after "Try again" finds an empty
  // list. There is no answer for a third read.
  const answers = [() => Promise.reject(new FailedCall(500)), async () => []];
  const home = observable({ kind: "", part: "" });
  const codes = dependentOptions(home, { kind: (): Promise<Option[]> => answers.shift()!(), part: async (): Promise<Option[]> => [] });
  const onSubmit = vi.fn();
  const Fields = observer(() => (
    <FormPage onSubmit={onSubmit}>
      <Demanded value={["kind"]}>
        <SelectField label="Kind" required hideIfEmpty {...codes.field("kind")} />
      </Demanded>
      <SelectField label="Part" required hideIfEmpty {...codes.field("part")} />
    </FormPage>
  ));
  show(<Fields />);
  // The failure has to be on the page before the form is submitted, since a form waits for options
  // that are still under way.
  await screen.findByRole("button", { name: "Try again" });
  await userEvent.click(screen.getByRole("button", { name: "Submit" }));
  // A failed read doesn't count as an empty list, so `hideIfEmpty` must not remove the field, nor
  // lift its requirement, yet.
  expect(select("Kind")).toBeInvalid();
  // "Part" depends on "kind", for which nothing has been chosen.
  expect(select("Part")).toBeDisabled();
  await userEvent.click(screen.getByRole("button", { name: "Try again" }));
  // `queryByRole` throws if it finds several fields, so this passes only when both are gone.
  await waitFor(() => expect(screen.queryByRole("combobox")).toBeNull());
  await userEvent.click(screen.getByRole("button", { name: "Submit" }));
  // Both values are still empty, so neither hidden field may hold up the form.
  await waitFor(() => expect(onSubmit).toHaveBeenCalledOnce());
});

test("a searchable list stays closed when an error leads the user to it, and typing there replaces the current choice", async () => {
  const home = observable({ city: "" });
  show(
    <FormPage onSubmit={vi.fn()}>
      <SelectField
        label="City"
        required
        search
        options={["Agra", "Pune"].map((city) => ({ value: city, label: city }))}
        {...field(home, "city")}
      />
    </FormPage>,
  );
  await userEvent.click(screen.getByRole("button", { name: "Submit" }));
  await waitFor(() => expect(select("City")).toHaveFocus());
  expect(select("City")).toBeInvalid();
  // Focus alone, when it is set by the form, must not open the list.
  expect(screen.queryByRole("option")).toBeNull();
  // The first round starts with an empty field, the second with "Agra" in it. If "Pu" were
  // appended to that label, nothing would match and the city would stay "Agra".
  for (const city of ["Agra", "Pune"]) {
    await userEvent.click(select("City"));
    await userEvent.keyboard(`${city.slice(0, 2)}{Enter}`);
    expect(home.city).toBe(city);
  }
});

test("a searchable field shows what is chosen, and text that is typed to find another entry changes nothing until one is taken", async () => {
  const home = observable({ city: "" });
  const onSubmit = vi.fn();
  // The values are the positions "0" to "4", so the two entries named "Pune" differ in value
  // though not in label.
  const options = ["Old Agra", "Agra", "Pune", "Pune", "Délhi"].map((label, value) => ({ value: `${value}`, label }));
  show(
    <FormPage onSubmit={onSubmit}>
      <SelectField label="City" search options={options} {...field(home, "city")} />
    </FormPage>,
  );
  // Each pair holds the keys to press and the label expected afterwards. As a round starts from
  // "Délhi", that label means that nothing has changed. "delhi" shows that case and accents don't
  // matter, and the last pair that the arrows start from the current choice: down and up again
  // from "Délhi" would lead back to it, so the first arrow only opens the list.
  for (const [keys, shown] of [
    ["{Escape}", "Délhi"],
    ["{Enter}{Escape}", "Délhi"], // without a search text
    ["agra{Escape}", "Délhi"],
    ["agra{Enter}", "Agra"], // not "Old Agra", which comes first
    ["delhi{Enter}", "Délhi"],
    ["nowhere{Enter}{Escape}", "Délhi"],
    ["p{ArrowDown}{Enter}", "Pune"],
    ["{Escape}{Backspace}", ""],
    ["{Escape}{ArrowDown}{ArrowUp}{Enter}", "Pune"],
  ] as const) {
    // Undoes the effect of the previous round, which may have left another city or none.
    await choose("City", "Délhi");
    await userEvent.click(select("City"));
    await userEvent.click(select("City")); // the second click doesn't close the list
    await userEvent.keyboard(keys);
    // The keys serve as the message of a failed check, to tell which round it was.
    expect(select("City"), keys).toHaveFocus();
    expect(select("City"), keys).toHaveValue(shown);
    // The record holds a position, not a label, so it is translated first. A cleared field has no
    // matching option and gives "".
    expect(options.find(({ value }) => value === home.city)?.label ?? "", keys).toBe(shown);
  }
  // Enter was pressed in many rounds, also without a match, and must never reach the form.
  expect(onSubmit).not.toHaveBeenCalled();
});

test("several options can be chosen one after the other by typing their names, and removed one by one", async () => {
  const home = observable({ cities: [] as string[] });
  const cities = reading(async () => ["Agra", "Old Agra", "Pune"].map((city) => ({ value: city, label: city })));
  show(<MultiSelectField label="Cities" options={cities} {...field(home, "cities")} />);
  await act(() => cities.read());
  await userEvent.click(select("Cities"));
  // The search text has to be emptied after each choice, or "agra" would be appended to "pune".
  // The first "agra" takes the exact match, and the second takes "Old Agra", because "Agra" is
  // already chosen.
  await userEvent.keyboard("pune{Enter}agra{Enter}agra{Enter}");
  expect(home.cities).toEqual(["Pune", "Agra", "Old Agra"]);
  // With the list closed and no search text, Backspace removes the last choice, "Old Agra".
  await userEvent.keyboard("{Escape}{Backspace}");
  expect(home.cities).toEqual(["Pune", "Agra"]);
  // The button is hidden from assistive technology, hence `hidden`. Looking only around the label
  // "Pune" keeps the buttons of other choices out.
  await userEvent.click(within(screen.getByText("Pune").parentElement!).getByRole("button", { hidden: true }));
  expect(home.cities).toEqual(["Agra"]);
});

test("if many options arrive after the user has opened the list, they can still search it by typing", async () => {
  const vm = observable({ options: undefined as Option[] | undefined, month: "" }, { options: observableRef });
  const Month = observer(() => <SelectField label="Month" options={vm.options} {...field(vm, "month")} />);
  show(<Month />);
  await userEvent.click(select("Month"));
  // `act` makes sure that the new options are rendered before the typing starts. The list stays
  // open and isn't clicked again.
  act(() => runInAction(() => (vm.options = Array.from({ length: 20 }, (_, at) => ({ value: `${at}`, label: `Month ${at}` })))));
  // Taken from the middle of "Month 12", so a match isn't bound to the start of a label, and of
  // the 20 labels only this one contains it.
  await userEvent.keyboard("th 12{Enter}");
  expect(vm.month).toBe("12");
});

test("a short list can also be searched by typing", async () => {
  const home = observable({ city: "Agra" });
  show(<SelectField label="City" options={["Agra", "Pune"].map((city) => ({ value: city, label: city }))} {...field(home, "city")} />);
  // The field gets the focus without a click, so the typing itself has to start the search.
  await userEvent.tab();
  await userEvent.keyboard("pu{Enter}");
  expect(home.city).toBe("Pune");
  expect(select("City")).toHaveFocus();
  await userEvent.click(select("City"));
  // The three Backspaces delete just the three letters. The "a" then has to start a fresh search,
  // in which only "Agra" matches.
  await userEvent.keyboard("agr{Backspace}{Backspace}{Backspace}a{Enter}");
  expect(home.city).toBe("Agra");
});

test("Enter chooses nothing if the marked option was replaced by another", async () => {
  const options = (...cities: string[]) => cities.map((city) => ({ value: city, label: city }));
  const vm = observable({ options: options("Agra", "Goa", "Pune"), city: "" }, { options: observableRef });
  const City = observer(() => <SelectField label="City" options={vm.options} {...field(vm, "city")} />);
  show(<City />);
  await userEvent.click(select("City"));
  await userEvent.keyboard("{ArrowDown}{ArrowDown}");
  // The new list is as long as the old one, so a mark that was remembered by position would now
  // lie on a city that the user never marked.
  act(() => runInAction(() => (vm.options = options("Delhi", "Kochi", "Surat"))));
  await userEvent.keyboard("{Enter}");
  expect(vm.city).toBe("");
});

test("before the options have arrived, a value isn't refused, and a form that is submitted waits for them and then checks it", async () => {
  // Collects the functions that complete the reads, so that the test decides when the options
  // arrive.
  const arrivals: ((options: Option[]) => void)[] = [];
  const cards = reading<Option[]>(() => new Promise((resolve) => arrivals.push(resolve)));
  const record = observable({ card: "D" });
  const onSubmit = vi.fn();
  const Form = observer(() => (
    <FormPage onSubmit={onSubmit}>
      <SelectField label="Card" required options={cards} {...field(record, "card")} />
    </FormPage>
  ));
  // Started before the field is rendered, so the field first appears while the read is under way.
  cards.read();
  show(<Form />);
  await userEvent.click(select("Card"));
  await userEvent.tab();
  expect(select("Card"), "the user has only looked at the list").toBeValid();
  await userEvent.click(screen.getByRole("button", { name: "Submit" }));
  // Not refused, but not submitted either: whether "D" is valid can't be known yet.
  expect(select("Card")).toBeValid();
  // "D" is among the options, so the waiting submission goes through without another click.
  arrivals[0]!(["C", "D"].map((value) => ({ value, label: value })));
  await waitFor(() => expect(onSubmit).toHaveBeenCalledOnce());
  expect(select("Card")).toBeValid();
});

test("if options couldn't be read, the user can try again, and the only one of an incomplete list isn't chosen automatically", async () => {
  // The first letter becomes the value: "C" for "Credit" and "D" for "Debit".
  const options = ["Credit", "Debit"].map((label) => ({ value: label[0]!, label }));
  // One answer for each read, in this order: a failure, an incomplete list with "Credit" only, and
  // the full list.
  const answers = [() => Promise.reject(new FailedCall(500)), async () => new PartialResult(options.slice(0, 1)), async () => options];
  const cards = reading<Option[]>(() => answers.shift()!());
  const record = observable({ card: "" });
  const Field = observer(() => <SelectField label="Card" required options={cards} {...field(record, "card")} />);
  show(<Field />);
  cards.read();
  await userEvent.click(await screen.findByRole("button", { name: "Try again" }));
  await waitFor(() => expect(cards.partial).toBe(true));
  // In a complete list, a required field would take its only option by itself, but here "Debit"
  // may still follow.
  expect(record.card).toBe("");
  await userEvent.click(await screen.findByRole("button", { name: "Try again" }));
  await choose("Card", "Debit");
  expect(record.card).toBe("D");
});

test("a required field without options says so, instead of asking for a choice", async () => {
  const record = observable({ card: "" });
  show(
    <FormPage onSubmit={vi.fn()}>
      <SelectField label="Card" required options={[]} {...field(record, "card")} />
    </FormPage>,
  );
  await userEvent.click(screen.getByRole("button", { name: "Submit" }));
  // The text is compared as a whole, so a request to choose something beside it would make this
  // fail.
  expect(select("Card")).toHaveAccessibleDescription("No options available.");
});

test("a value that the bank lists twice is offered once", async () => {
  const record = observable({ branch: "" });
  // `at % 2` gives the values "00", "01" and "00", so "Camp again" repeats the value of "Camp".
  const options = ["Camp", "Deccan", "Camp again"].map((label, at) => ({ value: `0${at % 2}`, label }));
  show(<SelectField label="Branch" options={options} {...field(record, "branch")} />);
  await userEvent.click(select("Branch"));
  // Of two entries with the same value, the first one's label is kept.
  expect((await screen.findAllByRole("option")).map(({ textContent }) => textContent)).toEqual(["Camp", "Deccan"]);
});

test("an option without a description is shown by its code", async () => {
  const vm = observable({ branch: "" });
  // For 0, `at && …` yields 0, and spreading a number adds nothing, so only "B0" lacks a
  // description.
  const options = Array.from({ length: 12 }, (_, at) => ({ code: `B${at}`, ...(at && { description: `Branch ${at}` }) }));
  show(<SelectField label="Branch" options={options} {...field(vm, "branch")} />);
  await choose("Branch", "B0");
  expect(vm.branch).toBe("B0");
});

test("a long list is searched by typing", async () => {
  const record = observable({ month: 1 });
  const options = Array.from({ length: 30 }, (_, at) => ({ value: at, label: `Month ${at}` }));
  show(<SelectField label="Month" options={options} {...field(record, "month")} />);
  // "Month 1" is the current choice, so the digits must start a search and not extend that label.
  // Only "Month 29" contains "29".
  await userEvent.type(select("Month"), "29");
  await userEvent.click(await screen.findByRole("option", { name: "Month 29" }));
  // The value comes back as the number it was in the option, not as a string.
  expect(record.month).toBe(29);
});

test("in a long list, Enter chooses the first match without submitting the form, and a hint says if not all options are shown", async () => {
  const record = observable({ month: "" });
  const onSubmit = vi.fn();
  const options = Array.from({ length: 201 }, (_, at) => ({ value: `${at}`, label: `Month ${at}` }));
  show(
    <FormPage onSubmit={onSubmit}>
      <SelectField label="Month" options={options} {...field(record, "month")} />
    </FormPage>,
  );
  await userEvent.click(select("Month"));
  // The hint takes the form of an entry in the list, which is why it is looked up as an option.
  expect(await screen.findByRole("option", { name: "More available. Type to search." })).toBeVisible();
  await userEvent.keyboard("{Enter}");
  // Without a search text, Enter takes neither the first month nor the hint.
  expect(record.month).toBe("");
  await userEvent.keyboard("200{Enter}");
  // This is the last of the 201 entries, so the search has to cover the whole list and not just
  // the part that is shown.
  expect(record.month).toBe("200");
  // Even when nothing matches, Enter must not pass on to the form.
  await userEvent.type(select("Month"), "no such{Enter}");
  expect(onSubmit).not.toHaveBeenCalled();
});

test("the arrow keys open a list at the current choice, and continue from there", async () => {
  const record = observable({ month: "" });
  const options = ["May", "June", "July", "August"];
  render(
    <MantineProvider theme={theme}>
      <SelectField label="Month" required options={options.map((label) => ({ value: label, label }))} {...field(record, "month")} />
    </MantineProvider>,
  );
  await userEvent.tab();
  // The first arrow both opens the list and marks its first entry, as nothing is chosen yet.
  await userEvent.keyboard("{ArrowDown}{Enter}");
  expect(record.month).toBe("May");
  act(() => {
    record.month = "June";
  });
  // The first arrow opens the list at "June", and the second moves on to "July".
  await userEvent.keyboard("{ArrowDown}{ArrowDown}{Enter}");
  expect(record.month).toBe("July");
});

test("a change clears the choices that depend on it, and a late response is ignored with all its effects", async () => {
  const address = observable({ country: "", state: "", city: "" });
  // Holds, for each country, the function that answers its latest request; a new request for the
  // same country replaces the earlier one.
  const answers: Record<string, (...names: string[]) => void> = {};
  const onAnswer = vi.fn();
  const places = dependentOptions(
    address,
    {
      country: () => ["India", "Nepal"].map((name) => ({ value: name, label: name })),
      state: ({ country }) =>
        new Promise<{ value: string; label: string; of: string }[]>((resolve) => {
          // `of` isn't needed for the display; it shows below that `chosen` returns the whole
          // option with its additional properties.
          answers[country] = (...names) => resolve(names.map((name) => ({ value: name, label: name, of: country })));
        }),
      city: ({ state }) => [{ value: `${state} City`, label: `${state} City` }],
    },
    { state: (states) => onAnswer(...states.map(({ value }) => value)) },
  );
  const Form = observer(() => (
    <>
      <SelectField label="Country" {...places.field("country")} />
      <SelectField label="State" {...places.field("state")} />
      <SelectField label="City" {...places.field("city")} />
    </>
  ));
  show(<Form />);
  expect(select("State")).toBeDisabled();
  await choose("Country", "India");
  answers.India!("Goa");
  await choose("State", "Goa");
  expect(places.chosen("state")).toMatchObject({ of: "India" });
  await choose("City", "Goa City");
  await choose("Country", "Nepal");
  // The city depends on the country only by way of the state, and is cleared as well.
  expect(address).toEqual({ country: "Nepal", state: "", city: "" });
  await choose("Country", "India");
  // Answers the second request for India. Nepal's answer comes after it, when that country is no
  // longer chosen, and must not replace "Kerala".
  answers.India!("Kerala");
  answers.Nepal!("Bagmati");
  await choose("State", "Kerala");
  expect(screen.queryByText("Bagmati")).not.toBeInTheDocument();
  // "Bagmati" is missing here, so a late answer doesn't reach the callback either.
  expect(onAnswer.mock.calls).toEqual([["Goa"], ["Kerala"]]);

  await choose("Country", "Nepal");
  Object.assign(address, { country: "India", state: "Sikkim" }); // as a button does that fills in the form
  answers.Nepal!("Bagmati");
  // Nepal's answer has been dropped, and India's is still awaited, so there are no options for the
  // state.
  await waitFor(() => expect(places.field("state").options.value).toBeUndefined());
  answers.India!("Sikkim");
  // "Sikkim" was set together with the country, so the change of country must not have cleared it
  // for good.
  await waitFor(() => expect(select("State")).toHaveValue("Sikkim"));
  expect(onAnswer.mock.lastCall).toEqual(["Sikkim"]);
});

test("for a stored record, the options of all fields are read", async () => {
  const address = observable({ country: "India", state: "Goa" });
  const places = dependentOptions(address, {
    country: async () => [{ value: "India", label: "India" }],
    state: async ({ country }) => [{ value: "Goa", label: `Goa (${country})` }],
  });
  const Form = observer(() => <SelectField label="State" {...places.field("state")} />);
  show(<Form />);
  // The label contains the country, which proves that the stored value was passed to the look-up
  // without any choice by the user.
  await waitFor(() => expect(select("State")).toHaveValue("Goa (India)"));
});

test("after a failed look-up, the user can try again", async () => {
  const address = observable({ country: "India", state: "" });
  const answers = [() => Promise.reject(new FailedCall(500)), async () => [{ value: "Goa", label: "Goa" }]];
  // A look-up may return its options directly, as for the country, or a promise of them.
  const places = dependentOptions(address, { country: () => [{ value: "India", label: "India" }], state: () => answers.shift()!() });
  const Form = observer(() => <SelectField label="State" {...places.field("state")} />);
  show(<Form />);
  await userEvent.click(await screen.findByRole("button", { name: "Try again" }));
  await choose("State", "Goa");
  expect(address).toEqual({ country: "India", state: "Goa" });
});

test("in a right-to-left page, an option is also found by typing its label, and a country by its first letters", async () => {
  // The tests of this file share one document, so the direction is set back at the end.
  document.dir = "rtl";
  const form = observable({ branch: "", mobile: newMobileNumber() });
  const branches = [1001, 1002].map((code) => ({ value: `${code}`, label: bidi`${"Pune"} (${code})` }));
  show(
    <>
      <SelectField label="Branch" search options={branches} {...field(form, "branch")} />
      <MobileInput label="Mobile Number" country="Country" mobile={form.mobile} />
    </>,
  );
  // The text is typed without any invisible direction marks, so the search has to find the label
  // even if it contains some. "(1002" tells the two branches apart.
  await userEvent.type(select("Branch"), "pune (1002{Enter}");
  expect(form.branch).toBe("1002");
  const countries = screen.getByRole("combobox", { name: "Country" });
  expect(within(countries).getByRole("option", { name: /Norway/ }).textContent).toBe("Norway \u2066(+47)\u2069");
  document.dir = "";
});

test("a choice that is longer than its field is repeated below it", async () => {
  vi.spyOn(HTMLInputElement.prototype, "clientWidth", "get").mockReturnValue(320);
  // Simulates 10 pixels per character in a field of 320: the long question has 43 characters and
  // needs 430, while "Your first pet?" needs 150 and fits. It is a `function` because `this` has
  // to be the input that is measured.
  vi.spyOn(HTMLInputElement.prototype, "scrollWidth", "get").mockImplementation(function (this: HTMLInputElement) {
    return Math.max(320, this.value.length * 10);
  });
  const vm = observable({ question: "" });
  const long = "Which was your favourite subject at school?";
  const options = [long, "Your first pet?"].map((description) => ({ code: description, description }));
  const Field = observer(() => <SelectField label="Question" required options={options} {...field(vm, "question")} />);
  show(<Field />);
  // Restricted to paragraphs, so that an entry of the list with the same text isn't mistaken for
  // the repetition.
  const below = () => screen.queryByText(/school|pet/, { selector: "p" });
  await choose("Question", long);
  expect(below()).toHaveTextContent(long);
  await choose("Question", "Your first pet?");
  expect(below()).toBeNull();
});
