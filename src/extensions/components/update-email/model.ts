/*
 * Makes the server calls behind the two email screens: sending a code to an address, checking the
 * entered code, and submitting the address for update or verification. The two code requests are
 * marked repeatable, the two submissions aren't.
 */
import type { Answer } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";

const version = "cz/v1";

export const sendOTP = (emailId: string): Promise<Answer> =>
  baseService.add({ url: "updateemail/sendemailotp", repeatable: true, version, body: { emailId } });

export const validateOTP = (emailId: string, otp: string): Promise<Answer> =>
  baseService.add({ url: "updateemail/validateemailotp", repeatable: true, version, body: { emailId, otp } });

/**
 * Fixes the URL first, so the result takes just the address and fits the submit option of
 * emailProof.
 */
const submitTo =
  <Url extends string>(url: Url) =>
  (emailId: string): Promise<Answer> =>
    baseService.add<object>({ url, version, body: { emailId } });

export const submitVerifiedEmail = submitTo("updateemail/verifyemail");
export const submitUpdatedEmail = submitTo("updateemail/updateemail");
