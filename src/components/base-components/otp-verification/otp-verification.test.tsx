/*
 * Runs the code form against a stubbed `fetch`, from a refused entry to the right code and
 * "Cancel". The steps build on each other: the resend count, the field's content and the list of
 * requests carry over, so their order matters.
 */
import { act, screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, it, vi } from "vitest";
import { configuration } from "@/base-models/constants/constants";
import { Component, locateComponent } from "@/framework/component";
import { publicModel } from "@/framework/view-model/public-model";
import { press, type } from "@/test/open";
import { show } from "@/test/show";

const typeCode = (code: string) => type(/Verification Code/, code);

it("a visitor is verified by a code, which can be resent once", async () => {
  // Accepts only 123456 in the `TOKEN_ID` header and answers 400 otherwise. Answers queued with
  // `mockResolvedValueOnce` take precedence for one call.
  const fetched = vi.fn(async (_: string, { headers }: RequestInit) =>
    new Headers(headers).get("TOKEN_ID") === "123456"
      ? Response.json({ status: { result: "SUCCESSFUL" }, passwordPolicyDTO: { pwdMinLength: 8 } })
      : Response.json({ message: { detail: "The code is wrong." } }, { status: 400 }),
  );
  vi.stubGlobal("fetch", fetched);
  const sent = () => fetched.mock.calls.map(([address, { method, body }]) => `${method} ${address} ${body ?? ""}`);
  publicModel.init();
  configuration.componentAccessControlEnabled = false;
  await locateComponent("otp-verification", "base-components");

  // The view model stores the password policy only if `response` exists, hence the empty object.
  const flow = { response: {} };
  const steps = { callback: vi.fn(), callbackFailure: vi.fn(), cancelCallback: vi.fn() };
  const params = { baseUrl: "registration/7" as const, templateDefault: true, ...steps };
  await act(async () => {
    show(<Component name="otp-verification" family="base-components" params={params} rootModel={flow} />);
  });

  await typeCode("12ab");
  await press("Submit");
  expect(screen.getByText("Enter Only Numbers")).toBeVisible();
  // The field's own rule stops a code with letters before anything is sent.
  expect(sent()).toEqual([]);
  await userEvent.clear(screen.getByLabelText(/Verification Code/));

  await typeCode("000000");
  await press("Submit");
  await waitFor(() => expect(steps.callbackFailure).toHaveBeenCalledWith(expect.objectContaining({ status: 400 })));
  // Typing replaces the refused code.
  await waitFor(() => expect(screen.getByLabelText(/Verification Code/)).toHaveFocus());
  // Types into whatever has the focus. Without the replacement, the field would hold both codes.
  await userEvent.keyboard("111111");
  expect(screen.getByLabelText(/Verification Code/)).toHaveValue("111111");

  // Queued because a resend carries no code, which the stub would refuse.
  fetched.mockResolvedValueOnce(Response.json({ status: { result: "SUCCESSFUL" } }));
  await press("Resend Code");
  await screen.findByText(/has been resent/);
  expect(screen.getByLabelText(/Verification Code/)).toHaveValue("");
  await press("Resend Code");
  await screen.findByText("Maximum number of Resend OTP reached.");

  // Some processes refuse a wrong code in a successful response.
  await typeCode("000000");
  fetched.mockResolvedValueOnce(Response.json({ status: { result: "SUCCESSFUL" }, tokenValid: false }));
  await press("Submit");
  // The refused code, one resend and this attempt. The second press of "Resend Code" sent nothing.
  await waitFor(() => expect(sent()).toHaveLength(3));
  expect(steps.callback).not.toHaveBeenCalled();

  await typeCode("123456");
  await press("Submit");
  await waitFor(() => expect(steps.callback).toHaveBeenCalledOnce());
  // Only the policy is copied, not the `status` of the answer.
  expect(flow.response).toEqual({ passwordPolicyDTO: { pwdMinLength: 8 } });
  const attempt = "PUT /pern/v1/registration/7/authentication ";
  // The trailing space comes from the empty body in `sent`, as the code travels in the header.
  expect(sent()).toEqual([attempt, "PATCH /pern/v1/registration/7 ", attempt, attempt]);

  await press("Cancel");
  expect(steps.cancelCallback).toHaveBeenCalledOnce();
});
