/*
 * Texts shared by the enrolment and removal screens, the certificate rows and the reading of the
 * hardware key. The login page for digital signature users takes its user id label from here, too.
 */
import { bundle } from "@/resources/bundle";

/**
 * For enrolment, heading, heading1 and heading2 belong to the request, review and confirmation.
 * Removal has heading3 for both request and confirmation, and heading4 for the review. The tests
 * find buttons and messages by these words, so a change here affects them.
 */
export const nls = bundle("digital-signature-enroll", {
  userId: "User Id",
  keystatus1: "Digital key is received from hardware. You can submit.",
  keystatus2: "Detecting Digital key....",
  noKey: "Your digital key can't be read. Check that it is plugged in and its software is running, then try again.",
  noCertificate: "You have no digital certificate with the bank.",
  submit: "Submit",
  emudraMsg:
    "EMUDHRA HARDWARE DRIVERS IS NEEDED FOR THIS TRANSACTION. PLEASE ENSURE THAT HARDWARE DRIVER IS INSTALLED BEFORE ENROLLING FOR DIGITAL CERTIFICATE.",
  certAuthName: "Certificate Issuing Authority Name",
  certSerNumber: "Certificate Serial Number",
  certfrom: "Certificate Issued From",
  certdto: "Certificate Issued To",
  certAuthDetail: "Certificate Issuing Authority Details",
  certDetail: "Certificate Details",
  deEnroll: "De-Enroll",
  heading: "Digital Certificate Enrolment Request",
  heading1: "Digital Certificate Enrolment Verify",
  heading2: "Digital Certificate Enrolment Confirmation",
  heading3: "Digital Certificate De-Enrolment Request",
  heading4: "Digital Certificate De-Enrolment Verify",
  successMsgEnroll: "Your Digital Certificate Enrolment Request is Successfully Initiated",
  successMsgDeEnroll: "Your Digital Certificate De-Enrolment Request is Successfully Initiated",
});
