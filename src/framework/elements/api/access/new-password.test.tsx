/*
 * Tests the password rules first as plain functions, then through the form that shows them.
 * `showForm` renders the two password fields with a policy reader and returns the mock that
 * receives the submission. The form tests follow the policy as it is read, checked against what is
 * typed, and read again after a submission has ended.
 */
import { screen, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { observable } from "mobx";
import { expect, test, vi } from "vitest";
import { device } from "@/base-models/device";
import { FailedCall } from "@/base-models/request";
import { brokenPasswordRules, holdsDetail, type PasswordPolicy, strengthOf } from "@/records/password-policies";
import { show } from "@/test/show";
import { field } from "../fields/field";
import { FormPage } from "../forms/form-page";
import { NewPassword } from "./new-password";

/**
 * `nbrNumeric: null` allows digits without asking for them, so the list has no rule about numbers.
 * With both limits at 2, "ab" and "qq" pass, but "abc" and "qqq" don't.
 */
const policy: PasswordPolicy = {
  pwdMinLength: 6,
  pwdMaxLength: 12,
  upperAlphaAllowed: true,
  nbrUpperAlpha: 1,
  lowerAlphaAllowed: true,
  nbrLowerAlpha: 2,
  numericAllowed: true,
  nbrNumeric: null,
  specialCharsAllowed: true,
  nbrSpecial: 1,
  specialCharAllowed: ["@", "#"],
  nbrSuccessiveChars: 2,
  nbrRepeatChars: 2,
  excludedDictWords: ["Secret@1"],
  personalDetExclude: ["dob", "userid"],
};

// Strength isn't just a count of broken rules: a missing capital alone makes a password weak, a
// missing special character alone leaves it medium. "Hqzwk@!" has the required "@", but "!" isn't
// on the policy's list. "secret@1" breaks only "upper", as common passwords are compared with
// their case.
test.each<[password: string, broken: string[], strength: string]>([
  ["Hqzwk@1", [], "excellent"],
  ["Hq-z k@", [], "excellent"], // neither a hyphen nor a blank is a special character
  ["Hq@1", ["length", "lower"], "weak"],
  ["hqzwk@1", ["upper"], "weak"],
  ["Hqzwk11", ["special"], "medium"],
  ["Hqzwk@!", ["special"], "medium"],
  ["Hqzwk@é", ["special"], "medium"],
  ["Habck@1", ["successive"], "medium"],
  ["Hcbak@1", [], "excellent"], // a descending sequence
  ["Hqqk@122", [], "excellent"],
  ["Hqqqk@1", ["repeated"], "medium"],
  ["Secret@1", ["common"], "medium"],
  ["secret@1", ["upper"], "weak"],
])("the password %s breaks the rules %j", (password, broken, strength) => {
  expect(brokenPasswordRules(password, policy)).toEqual(broken);
  expect(strengthOf(brokenPasswordRules(password, policy))).toBe(strength);
});

test("characters that aren't allowed break a rule, and rules without a limit aren't checked", () => {
  const passcode = { ...policy, upperAlphaAllowed: false, nbrUpperAlpha: 0, nbrLowerAlpha: 0, nbrSpecial: 0, nbrSuccessiveChars: 0 };
  // Six ascending digits pass, because a limit of 0 turns the check for sequences off, as it does
  // for the minimum counts.
  expect(brokenPasswordRules("123456", passcode)).toEqual([]);
  expect(brokenPasswordRules("12345A", passcode)).toEqual(["upper"]);
});

test("a name of one or two letters may occur in a password by chance, so only the bank can refuse it", () => {
  const named = { ...policy, personalDetExclude: ["lastname"] };
  const found = ["M", "Li", "Menon", "Rao"].map((lastname) => holdsDetail("Menonli#27", named, { lastname }));
  // Undefined means that it can't be decided here, and `PolicyRules` then leaves the rule
  // unmarked. "Menon" is found, and "Rao" is long enough to be ruled out.
  expect(found).toEqual([undefined, undefined, true, false]);
});

function showForm(fetchPolicy = async () => policy) {
  const user = observable({ password: "" });
  const send = vi.fn();
  show(
    <FormPage onSubmit={send}>
      <NewPassword policy={fetchPolicy} {...field(user, "password")} />
    </FormPage>,
  );
  return send;
}

const first = () => screen.getByLabelText("New Password");
const again = () => screen.getByLabelText("Re-enter Password");
const submit = () => userEvent.click(screen.getByRole("button", { name: "Submit" }));

test("the rules are checked while the password is typed, and it must be typed again after a change", async () => {
  const send = showForm();
  expect(await screen.findByText("Have lowercase (Minimum 2 mandatory)")).toBeVisible();
  expect(screen.getByText("Not contain your personal details ( Date of Birth, User Id )")).toBeVisible();
  expect(screen.queryByText(/Have numbers/)).not.toBeInTheDocument();
  await userEvent.type(first(), "Hqzwk1");
  expect(screen.getByRole("status")).toHaveTextContent("Password strength: Medium");
  // "Hqzwk1" lacks only a special character.
  expect(screen.getAllByText(/^Not met:/)).toHaveLength(1);
  await userEvent.type(again(), "Hqzwk1");
  await userEvent.type(first(), "@");
  expect(screen.getByRole("status")).toHaveTextContent("Password strength: Excellent");
  // A change in the first field empties the second, so an old repetition can't be submitted with a
  // new password.
  expect(again()).toHaveValue("");
  await submit();
  expect(again()).toHaveAccessibleDescription("The Password must match!");
  expect(send).not.toHaveBeenCalled();
  await userEvent.type(again(), "Hqzwk1@");
  await submit();
  expect(send).toHaveBeenCalledOnce();
});

test("if the bank refuses the password because of new rules, they are shown, and stay if they can't be read again", async () => {
  let pwdMinLength = 6;
  // Reads the variable at each call, so a later change acts like new rules at the bank.
  const fetchPolicy = vi.fn(async () => ({ ...policy, pwdMinLength }));
  const send = showForm(fetchPolicy);
  send.mockImplementation(async () => {
    // Changed before the failure, as the policy is read again once the submission has ended.
    pwdMinLength = 8;
    throw new FailedCall(400);
  });
  expect(await screen.findByText("Have 6 to 12 characters")).toBeVisible();
  await userEvent.type(first(), "Hqzwk1@");
  await userEvent.type(again(), "Hqzwk1@");
  await submit();
  expect(await screen.findByText("Have 8 to 12 characters")).toBeVisible();

  fetchPolicy.mockRejectedValueOnce(new FailedCall(0));
  // The password's 7 characters now break the minimum of 8, but it's sent all the same: only on a
  // phone does a broken rule stop the form.
  await submit();
  await userEvent.type(first(), "2");
  // Read when the form was shown and after each of the two submissions. The third reading failed,
  // so the known policy stayed.
  expect(fetchPolicy).toHaveBeenCalledTimes(3);
  expect(screen.getByText("Have 8 to 12 characters")).toBeVisible();
});

test("on a phone, a password that breaks a rule isn't sent, and the rules are shown", async () => {
  // `small` is a getter, so the getter itself has to be mocked.
  vi.spyOn(device, "small", "get").mockReturnValue(true);
  const send = showForm();
  await userEvent.type(first(), "Hqzwk1");
  await userEvent.type(again(), "Hqzwk1");
  // Both entries match, so it's the broken rule that stops the form: the check that `NewPassword`
  // adds to the tracker opens the panel and returns false.
  await submit();
  const panel = await screen.findByRole("dialog", { name: "Password Policy" });
  // "Not met:" is in a visually hidden element of its own; the rule's text is in its parent.
  expect(within(panel).getByText(/^Not met:/).parentElement).toHaveTextContent("Have special characters");
  expect(send).not.toHaveBeenCalled();
});
