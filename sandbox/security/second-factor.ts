/*
 * Answers requests to resend a challenge's code and looks up a security question by its ID.
 * Several addresses share one handler, which reads only `reference`, so `mobileNumber` has no
 * effect on it.
 */
import { formerQuestions, questions } from "../data/users";
import { resendCode } from "../server/factor";
import { findOrRefuse } from "../server/records";
import { by, get, post, type Resource } from "../server/resource";

/** Sends a new code for a challenge. The challenge keeps its reference. */
const sendAgain = (address: `${string}{reference}${string}`): Resource =>
  post(address, ({ reference }) => {
    resendCode(reference);
    return { status: { result: "SUCCESSFUL", referenceNumber: reference } };
  });

/**
 * The question lookup also searches retired questions, because a customer's answers may still
 * refer to one by its ID.
 */
export default [
  by("visitor", [
    sendAgain("2fa/{reference}/resend"),
    sendAgain("cz/v1/2fa/{reference}/resend"),
    sendAgain("cz/v1/2fa/{reference}/voiceotp"),
    sendAgain("cz/v1/2fa/{reference}/enableonlineotp"),
    sendAgain("cz/v1/2fa/{reference}/{mobileNumber}/resend"),
  ]),
  get("securityQuestion/question/{questionId}", ({ questionId }) => ({
    securityQuestionMappingDTO: findOrRefuse([...questions, ...formerQuestions], questionId, "questionId"),
  })),
];
