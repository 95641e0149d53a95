/*
 * Drives `FormPage` and its fields through simulated typing, clicks and key presses, and checks
 * what a user would notice: focus, error descriptions, disabled buttons and fields closed by
 * `inert`. Entries live in MobX observables that `field` ties to the inputs, so a test can read
 * them back or let one change affect another field. Where timing matters, a promise's `resolve` is
 * kept in a local variable, and the test calls it to play the server's answer. States that follow
 * such an answer are awaited with `waitFor`, as they arrive some renders later.
 */
import { fireEvent, screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { observable } from "mobx";
import { observer } from "mobx-react-lite";
import { Profiler } from "react";
import { expect, test, vi } from "vitest";
import { FailedCall } from "@/base-models/request";
import { show } from "@/test/show";
import { CallButton } from "../calls/call-button";
import { field } from "../fields/field";
import { SelectField } from "../fields/select-field";
import { TextField } from "../fields/text-field";
import { ValidationGroup } from "../fields/validation-group";
import { showComponentValidationErrors, ValidationTracker } from "../fields/validation-tracker";
import { FormPage } from "./form-page";

/**
 * Looks the element up anew at each call, so a re-render can't leave a test with a stale one. It
 * throws unless exactly one element matches, so the lookup itself is a check.
 */
const button = (name: string) => screen.getByRole("button", { name });
const box = (name: string) => screen.getByRole("textbox", { name });

test("a form is sent only if all fields are valid, and only once", async () => {
  const user = userEvent.setup();
  const payee = observable({ name: "", code: "", nickname: "" });
  // Does nothing until `onSubmit` runs and puts the `resolve` of its new promise here. Until the
  // test calls it, the form stays busy.
  let answer = () => {};
  const onSubmit = vi.fn(() => new Promise<void>((resolve) => (answer = resolve)));
  show(
    <FormPage onSubmit={onSubmit}>
      <TextField label="Name" required="Please enter the name" {...field(payee, "name")} />
      <TextField label="Code" validator="ALPHANUMERIC" rule={(code) => code.length < 4 && "Four characters"} {...field(payee, "code")} />
    </FormPage>,
  );

  // Breaks both fields in different ways: "Name" is empty, and "ab" has 2 characters where the
  // rule wants at least 4.
  await user.type(box("Code"), "ab");
  await user.click(button("Submit"));
  // The focus was last in "Code" and then on the button. It has to go to the first invalid field
  // in the page, not to the last one edited.
  await waitFor(() => expect(box("Name")).toHaveFocus());
  expect(box("Name")).toHaveAccessibleDescription("Please enter the name");
  expect(box("Code")).toHaveAccessibleDescription("Four characters");
  expect(onSubmit).not.toHaveBeenCalled();

  await user.type(box("Name"), "A");
  expect(box("Name")).toBeValid();
  // Completes "abcd", for which the rule returns false, that is, no error. The two Enters and the
  // click are three tries to send, and the pending promise of the first has to hold off the other
  // two.
  await user.type(box("Code"), "cd{Enter}{Enter}");
  await user.click(button("Submit"));
  expect(onSubmit).toHaveBeenCalledTimes(1);
  expect(payee).toMatchObject({ name: "A", code: "abcd" });

  // Settles the first request. The button must then work again without any change to the entries.
  answer();
  await waitFor(() => expect(button("Submit")).toBeEnabled());
  await user.click(button("Submit"));
  await waitFor(() => expect(onSubmit).toHaveBeenCalledTimes(2));
});

test("fields and other buttons are closed while one button sends or saves, and errors can be corrected afterwards", async () => {
  const user = userEvent.setup();
  const payee = observable({ name: "Ravi", code: "taken" });
  // Shared by the check of "Code", the submission and "Save for later", as all of them call
  // `sends`. Each call replaces it, so it belongs to the latest request.
  let answer = (_: string) => {};
  const sends = () => new Promise<string>((resolve) => (answer = resolve));
  // Given to the form so that `later` checks the same fields as the main button does.
  const tracker = new ValidationTracker();
  const later = async () => {
    await tracker.check(); // continues even if fields are invalid
    await sends();
  };
  show(
    <FormPage tracker={tracker} onSubmit={sends} more={<CallButton onClick={later}>Save for later</CallButton>}>
      <TextField label="Name" {...field(payee, "name")} />
      <TextField label="Code" check={async (code) => (code === "taken" ? sends() : "")} {...field(payee, "code")} />
    </FormPage>,
  );
  // `inert` is set on an element around the fields, not on the inputs, so the test looks for it
  // among the ancestors.
  const isSealed = () => box("Name").closest("[inert]") !== null;

  // Enter submits the form. The value "taken" makes the check call `sends`, so the form is busy
  // with the check before `onSubmit` is reached.
  await user.type(box("Code"), "{Enter}");
  await waitFor(() => expect(isSealed()).toBe(true));
  answer("In use");
  await waitFor(() => expect(box("Code")).toHaveAccessibleDescription("In use"));
  await waitFor(() => expect(isSealed()).toBe(false));
  // An inert field can't take the focus in a browser, so the invalid one has to get it once the
  // fields are open again.
  expect(box("Code")).toHaveFocus();

  // Keeps the resolver of the finished check for comparison. Once `answer` differs, `later` has
  // got past the tracker's check and started its own request. An earlier `answer("")` would
  // resolve a settled promise again, which does nothing.
  const ended = answer;
  await user.click(button("Save for later"));
  await waitFor(() => expect(answer).not.toBe(ended));
  expect(isSealed()).toBe(true);
  answer("");
  await waitFor(() => expect(isSealed()).toBe(false));

  // An empty code is valid: it isn't required, and its check returns "" without a request. So the
  // next pending promise is that of `onSubmit`.
  await user.clear(box("Code"));
  await user.click(button("Submit"));
  await waitFor(() => expect(isSealed()).toBe(true));
  // The main button closes the other ones by `inert`. The other way round, the main button is
  // disabled, as checked below.
  expect(button("Save for later").closest("[inert]")).not.toBeNull();
  answer("");
  await waitFor(() => expect(isSealed()).toBe(false));
  await user.click(button("Save for later"));
  await waitFor(() => expect(isSealed()).toBe(true));
  expect(button("Submit")).toBeDisabled();
  answer("");
  await waitFor(() => expect(isSealed()).toBe(false));
});

test("a late error doesn't take the focus from a user who has moved on to something outside the form", async () => {
  const user = userEvent.setup();
  const payee = observable({ code: "" });
  // Filled as soon as the promise below is created, so the test can refuse the code whenever it
  // likes. The check returns this same promise for any value.
  let refuse = (_: string) => {};
  const refusal = new Promise<string>((resolve) => (refuse = resolve));
  show(
    <>
      <input aria-label="Search" />
      <main>
        <FormPage onSubmit={() => {}}>
          <TextField label="Code" check={() => refusal} {...field(payee, "code")} />
        </FormPage>
      </main>
    </>,
  );
  await user.type(box("Code"), "taken{Enter}");
  // Moves the focus out of the form while the check is still pending.
  await user.click(box("Search"));
  refuse("In use");
  // Waits for the end of the submission. If the focus were checked before, the test would pass
  // even if the late error took it afterwards.
  await waitFor(() => expect(button("Submit")).toBeEnabled());
  expect(box("Code")).toHaveAccessibleDescription("In use");
  expect(box("Search")).toHaveFocus();
});

test("an error appears when the user leaves a field, not while they type, and disappears as soon as the value is valid", async () => {
  const user = userEvent.setup();
  // The rule of "First" also reads `second`: a text is right if it equals `second` or is "abc". So
  // typing in one field can make the other one valid.
  const form = observable({ first: "", second: "" });
  show(
    <FormPage onSubmit={() => {}}>
      <TextField label="First" required rule={(text) => text !== form.second && text !== "abc" && "Wrong"} {...field(form, "first")} />
      <TextField label="Second" required {...field(form, "second")} />
    </FormPage>,
  );
  await user.tab();
  await user.tab(); // leaves the first field without an entry
  // Merely passing through a required field isn't reported as an error.
  expect(box("First")).toBeValid();
  // "ab" is wrong at this point, as `second` is still empty, but the user hasn't left the field
  // yet.
  await user.type(box("First"), "ab");
  expect(box("First")).toBeValid();
  await user.tab();
  expect(box("First")).toBeInvalid();
  // The keys go to "Second", which has the focus. After "a" the texts still differ; after "ab"
  // they are equal, and the error of "First" has to go although nobody touched that field.
  await user.keyboard("ab"); // makes the first field valid, too
  expect(box("First")).toBeValid();
});

test("the form waits for the server's check of a value, and repeats the check if it failed", async () => {
  const user = userEvent.setup();
  const form = observable({ code: "" });
  // Maps each code to its outcome: refused with a text, failed without an answer, or accepted with
  // "". Other texts have no entry, so a check of a partial word such as "tak" would throw. Only
  // `lost` is a mock, as its calls are counted.
  const answers = { taken: async () => "In use", lost: vi.fn(async () => Promise.reject(new FailedCall(0))), free: async () => "" };
  const onSubmit = vi.fn();
  show(
    <FormPage onSubmit={onSubmit}>
      <TextField label="Code" check={(code) => answers[code as keyof typeof answers]()} {...field(form, "code")} />
    </FormPage>,
  );
  await user.type(box("Code"), "taken{Enter}");
  await waitFor(() => expect(box("Code")).toHaveAccessibleDescription("In use"));
  await user.clear(box("Code"));
  await user.type(box("Code"), "lost{Enter}");
  await waitFor(() => expect(box("Code")).toHaveAccessibleDescription(/We couldn't check this/));
  // Sends the same value again. A failed check says nothing about the value, so its outcome
  // mustn't be kept as a result: the second try has to ask again.
  await user.type(box("Code"), "{Enter}");
  await waitFor(() => expect(answers.lost).toHaveBeenCalledTimes(2));
  expect(onSubmit).not.toHaveBeenCalled();
  await user.clear(box("Code"));
  await user.type(box("Code"), "free{Enter}");
  await waitFor(() => expect(onSubmit).toHaveBeenCalledOnce());
});

test("a field that the server's check of another one makes unnecessary doesn't block the form", async () => {
  const user = userEvent.setup();
  const home = observable({ since: "", before: "", asksBefore: true, street: "", spared: false });
  const onSubmit = vi.fn();
  // Plays a server's answer that changes the form itself. When the form is submitted, "Before" and
  // "Street" are required and empty. This removes the first and makes the second optional, so
  // neither may count once the check has ended.
  const check = async () => {
    Object.assign(home, { asksBefore: false, spared: true });
    return "";
  };
  // Has to be an observer of its own. The JSX given to `FormPage` is created once, so without it,
  // nothing would render again when `asksBefore` and `spared` change.
  const Fields = observer(() => (
    <>
      <TextField label="Since" check={check} {...field(home, "since")} />
      {home.asksBefore && <TextField label="Before" required {...field(home, "before")} />}
      <TextField label="Street" required={!home.spared} {...field(home, "street")} />
    </>
  ));
  show(
    <FormPage onSubmit={onSubmit}>
      <Fields />
    </FormPage>,
  );
  await user.type(box("Since"), "2015{Enter}");
  await waitFor(() => expect(onSubmit).toHaveBeenCalledOnce());
});

test("a view model can check a part of the page with its own tracker", async () => {
  const code = observable({ code: "" });
  const tracker = new ValidationTracker();
  const check = async (entry: string) => (entry === "taken" ? "In use" : "");
  show(
    <ValidationGroup tracker={tracker}>
      <TextField label="Code" required check={check} {...field(code, "code")} />
    </ValidationGroup>,
  );
  // Without a tracker there is nothing to check, which counts as valid.
  expect(showComponentValidationErrors(null)).toBe(true);
  // Returns its result at once, unlike `check`, which returns a promise. The message and the focus
  // follow from this call, without any form or button.
  expect(showComponentValidationErrors(tracker)).toBe(false);
  await waitFor(() => expect(box("Code")).toHaveAccessibleDescription("Please fill in this field."));
  expect(box("Code")).toHaveFocus();
  await userEvent.type(box("Code"), "taken");
  // Waits for the server's check and therefore knows that "taken" is refused.
  expect(await tracker.check()).toBe(false);
  // Leaves "take", which the check accepts, but only after its promise has settled.
  await userEvent.type(box("Code"), "{Backspace}");
  expect(showComponentValidationErrors(tracker)).toBe(false); // the server's check is still pending
  // Asks repeatedly until the pending check has ended. A caller that needs the answer in one go
  // has to await `check` instead.
  await waitFor(() => expect(showComponentValidationErrors(tracker)).toBe(true));
});

test("a form can be sent again after a refused request", async () => {
  const user = userEvent.setup();
  // Rejects at each call. The rejection has to end the busy state just as a success does, and
  // mustn't lead to a second request by itself.
  const onSubmit = vi.fn(async () => Promise.reject(new FailedCall(400)));
  show(<FormPage onSubmit={onSubmit}>{null}</FormPage>);
  await user.click(button("Submit"));
  await waitFor(() => expect(button("Submit")).toBeEnabled());
  expect(onSubmit).toHaveBeenCalledOnce();
});

test("a press counts if the button moves away under the mouse, but not if the mouse moves away", async () => {
  const onSubmit = vi.fn();
  show(<FormPage onSubmit={onSubmit}>{null}</FormPage>);
  // Fires the two mouse events alone. `userEvent.click` would add the click, but the point is a
  // press for which the browser sends none.
  const press = async (from: number, to: number, element: Element) => {
    fireEvent.mouseDown(button("Submit"), { clientX: 50, clientY: from });
    fireEvent.mouseUp(element, { clientX: 50, clientY: to });
    // Lets work that was put off until after the event run first. Otherwise the check that nothing
    // was sent could come too early.
    await new Promise((resolve) => setTimeout(resolve));
  };
  // The mouse travels from 135 to 300 before the release, so the user has changed their mind.
  await press(135, 300, document.body);
  // `fireEvent` adds no click here. The form must leave this case to the browser's click, or one
  // press would send it twice.
  await press(135, 135, button("Submit")); // in a browser, this is a click anyway
  expect(onSubmit).not.toHaveBeenCalled();
  // The mouse stays at 135, but the release hits the body: the button has moved, not the user.
  await press(135, 135, document.body);
  await waitFor(() => expect(onSubmit).toHaveBeenCalledOnce());
});

test("Cancel asks whether to leave, Back returns to the previous step, and the main button submits", async () => {
  const user = userEvent.setup();
  const switchModule = vi.fn();
  const onBack = vi.fn();
  show(
    <FormPage onSubmit={() => {}} submit="Next" onBack={onBack}>
      {null}
    </FormPage>,
    { switchModule },
  );
  await user.click(button("Cancel"));
  // No `onCancel` is given, so the button turns to the dashboard.
  expect(switchModule).toHaveBeenCalledWith(true);
  await user.click(button("Back"));
  expect(onBack).toHaveBeenCalledOnce();
  expect(button("Next")).toHaveAttribute("type", "submit");
});

test("in a form with 200 fields, typing renders only the field that is edited", async () => {
  const user = userEvent.setup();
  const record = observable(Object.fromEntries(Array.from({ length: 200 }, (_, at) => [`member${at}`, ""])) as Record<string, string>);
  // Collects the id of a field each time React renders something within its `Profiler`.
  const drawn: string[] = [];
  show(
    <FormPage onSubmit={() => {}}>
      {Object.keys(record).map((member) => (
        <Profiler key={member} id={member} onRender={(id) => drawn.push(id)}>
          <TextField label={member} {...field(record, member)} />
        </Profiler>
      ))}
    </FormPage>,
  );
  // Drops the entries of the first render, which draws all 200 fields. The array is emptied in
  // place because the `onRender` callbacks hold on to it.
  drawn.length = 0;
  // A name given as a string has to match as a whole, so "member7" doesn't also find "member70".
  await user.type(box("member7"), "abc");
  // Three letters may render the field several times. The set ignores how often, and only asks
  // which fields were drawn.
  expect(new Set(drawn)).toEqual(new Set(["member7"]));
});

test("fields accept only members of their own type, and only of observable records", () => {
  const record = observable({ name: "", count: 0 });
  const tied = [
    <TextField key={1} label="" {...field(record, "name")} />,
    // @ts-expect-error a number isn't a text
    <TextField key={2} label="" {...field(record, "count")} />,
    // @ts-expect-error there is no such member
    <TextField key={3} label="" {...field(record, "nmae")} />,
    <SelectField key={4} label="" options={[]} {...field(record, "count")} />,
  ];
  expect(tied).toHaveLength(4);
  // Types can't tell a plain object from an observable one, so this mistake is caught at run time.
  expect(() => field({ name: "" }, "name")).toThrow("not observable");
});
