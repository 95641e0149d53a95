import { bundle } from "@/resources/bundle";

export const nls = bundle("sms-banking", {
  events: {
    labels: {
      smsHeading: "SMS Banking",
      missedCallHeading: "Missed Call",
      smsTabHeading: "SMS",
      eventDescription: "Event Name",
      events: "Event",
      locale: "Locale",
      response: "Response",
      attributeMask: "Attribute Mask",
      dataAttribute: "Data Attributes",
      input: "Input",
      pinRequired: "Pin Required",
      addNew: "Add New",
      contactNumber: "Contact Number",
      addRequestAttribute: "Request Attribute",
      missedCallConfirmScreen: "Missed Call Maintenance",
      smsConfirmScreen: "SMS Maintenance",
      editReviewMessageSMS: "You initiated changes for SMS Banking. Please review details before you confirm!",
      editReviewMessageMissedCall: "You initiated changes for Missed Call Banking. Please review details before you confirm!",
      sameAttribute: "Request data attribute already added. Please select another attribute",
      sameDataAttribute: "Response data attribute already added. Please select another data attribute",
    },
    locale: { en_US: "English(United States)", fr: "French", ru: "Russian", en: "English" },
    navBarDescription: "SMS Banking",
  },
  headers: {
    MESSAGESETTINGS: "Message Settings",
    MESSAGEDETAILS: "Message Details",
  },
});
