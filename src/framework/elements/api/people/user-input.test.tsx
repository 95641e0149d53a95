/*
 * Covers choosing a user or group in `UserInput` and the order of a party's users in
 * `UserListDetails`. The tests of the order replace one answer of `fetchWidget` to control names
 * and access exactly, whereas those of the choice sign in and use the sandbox's users.
 */
import { users } from "@sandbox/data/users";
import { screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { observable } from "mobx";
import { expect, test, vi } from "vitest";
import { baseService } from "@/base-models/service-base";
import { signIn } from "@/test/bank";
import { choose, pick } from "@/test/open";
import { show } from "@/test/show";
import { newUserChoice } from "./user-choice";
import { UserInput } from "./user-input";
import { UserListDetails } from "./user-list-details";

test("a chosen user or group is stored with its name", async () => {
  signIn("adminmaker");
  // Only the key is stored at first. The names are filled in once the list of candidates has
  // arrived and contains that key.
  const choice = observable({ ...newUserChoice(), selectedUser: "adminapprover" });
  show(<UserInput label="Level 1" choice={choice} />);
  await waitFor(() => expect(choice.additionalDetails).toEqual({ firstName: "Anita", lastName: "Bose" }));
  await choose("User", "adminmaker-Manoj Kulkarni");
  expect(choice).toMatchObject({ selectedUser: "adminmaker", additionalDetails: { firstName: "Manoj" } });
  await pick("User Group");
  // Switching the kind clears the previous user and name, so nothing of the user is left beside a
  // group.
  expect(choice).toEqual({ ...newUserChoice(), buttonSet: "USERGROUP" });
  await choose("User Group", "CHECKERS");
  // The group is picked by its label, but its ID is what gets stored.
  expect(choice).toMatchObject({ selectedUser: null, selectedUserGroup: "1", additionalDetails: { name: "CHECKERS" } });
});

const user = (username: string, accountAccessSetupDone: boolean) => ({
  username,
  firstName: "meera",
  lastName: "kapoor",
  accountAccessSetupDone,
});

test("names with a capital letter can be listed before all others", async () => {
  // Access outranks capitals: `carl` leads as the only one with access, then `Bob` precedes `anna`
  // because of the capital B.
  const userDTOList = [user("anna", false), user("Bob", false), user("carl", true)];
  vi.spyOn(baseService, "fetchWidget").mockResolvedValueOnce({ userDTOList } as never);
  show(<UserListDetails partyId="000900" capitalsFirst onChoose={() => {}} />);
  await screen.findByRole("button", { name: "carl" });
  expect(screen.getAllByRole("button", { name: /^(anna|Bob|carl)$/ }).map(({ textContent }) => textContent)).toEqual([
    "carl",
    "Bob",
    "anna",
  ]);
});

test("a party's users are sorted by name, with those who have access to accounts first", async () => {
  // `Alice` would stand between `adam` and `bob` by name alone, but comes last for want of access.
  vi.spyOn(baseService, "fetchWidget").mockResolvedValueOnce({
    userDTOList: [user("bob", true), user("Alice", false), user("adam", true)],
  } as never);
  const onChoose = vi.fn();
  show(<UserListDetails partyId="000900" onChoose={onChoose} />);
  await userEvent.click(await screen.findByRole("button", { name: "bob" }));
  expect(onChoose).toHaveBeenCalledWith(expect.objectContaining({ username: "bob" }));
  expect(screen.getAllByRole("button", { name: /^(adam|bob|Alice)$/ }).map((button) => button.textContent)).toEqual([
    "adam",
    "bob",
    "Alice",
  ]);
  // Each of the three rows shows initials in place of a picture, and the lower-case "meera kapoor"
  // gives "MK".
  expect(screen.getAllByText("MK")).toHaveLength(3);
});

test("a deactivated user isn't offered, but is shown by name if they were chosen before", async () => {
  signIn("corpadmin");
  // Sets the flag on every user of the shared sandbox data, so exactly these two count as
  // deactivated.
  for (const user of users) user.revoked = ["director", "clerk"].includes(user.userName);
  // The list can't supply this name any more, so the field's text has to be built from the details
  // stored with the choice.
  const details = { firstName: "Divya", lastName: "Shah" };
  const choice = observable({ ...newUserChoice(), selectedUser: "director", additionalDetails: details });
  show(<UserInput label="Level 1" choice={choice} partyId="000900" />);
  const field = await screen.findByRole("combobox");
  await waitFor(() => expect(field).toHaveDisplayValue(/^director-Divya Shah/));
  await userEvent.click(field);
  // Finding an offered user first shows that the list has loaded. Otherwise the absence of `clerk`
  // would prove nothing.
  expect(await screen.findByRole("option", { name: "approver-Arjun Rao" })).toBeVisible();
  expect(screen.queryByRole("option", { name: /^clerk/ })).toBeNull();
});
