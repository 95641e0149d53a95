/*
 * Takes a form's entries through a round trip: `changesOf` compares the filled form with its
 * initial values, a pass through JSON takes the place of storage, and `refillForm` puts the result
 * into a fresh form.
 */
import { isObservable, observable } from "mobx";
import { expect, test } from "vitest";
import { begun, changesOf } from "./entries";
import { refillForm } from "./refill";

test("the maker of a request that was sent back gets all entries except secrets, and can edit them", () => {
  const start = () =>
    observable(
      {
        pin: "",
        passwordType: "",
        noOfPasswords: null as number | null,
        tokenDetail: [{ tokenExpiry: "", token: "" }],
        address: { city: "", pin: "" },
        networks: observable([{ name: "IMPS", priority: 1, otp: "" }]),
      },
      {},
      { deep: false },
    );
  const entered = start();
  Object.assign(entered, { pin: "1234", passwordType: "Login", noOfPasswords: 20 });
  Object.assign(entered.tokenDetail[0]!, { tokenExpiry: "PT1H", token: "a1b2" });
  // This `pin` is kept because its record also has a `city`, while the outer one, 1234, is dropped
  // as a secret.
  Object.assign(entered.address, { city: "Pune", pin: "411038" });
  Object.assign(entered.networks[0]!, { priority: 2, otp: "123456" });
  const changes = changesOf(entered, begun(start()));
  expect(changes).toEqual({
    passwordType: "Login",
    noOfPasswords: 20,
    tokenDetail: [{ tokenExpiry: "PT1H" }],
    address: { city: "Pune", pin: "411038" },
    networks: [{ name: "IMPS", priority: 2 }],
  });
  const again = start();
  refillForm(again, JSON.parse(JSON.stringify(changes)));
  expect(again.networks[0]).toEqual({ name: "IMPS", priority: 2 });
  expect(isObservable(again.networks[0])).toBe(true);
});
