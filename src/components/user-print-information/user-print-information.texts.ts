import { bundle } from "@/resources/bundle";

export const nls = bundle("user-print-information", {
  pageTitle: { printPwd: "Print Password" },
  fieldname: {
    userType: "User Type",
    userName: "User Name",
    firstName: "First Name",
    lastName: "Last Name",
    emailId: "Email ID",
    mobileNumber: "Mobile Number",
    passwordType: "Password Type",
    partyId: "Party ID",
    generatedFrom: "Password Generation From",
    generatedTo: "Password Generation To",
    allPasswords: "All",
  },
  generated: { New: "New", Reset: "Reset", Printed: "Sent" },
  /** The passwords that a letter can contain. */
  documents: { LOGIN: "Login Password", TPIN: "Transaction Password" },
  messages: {
    userTypeMandatory: "Please select a User Type",
    invalidInfo: "Please provide the correct details",
    transactionName: "Password Print",
    noneChosen: "Please select at least one user.",
    chosen: "Selected: {count}",
    noWayChosen: "Please choose how the passwords are to be sent.",
  },
  buttons: { print: "Print" },
  header: {
    fullName: "Full Name",
    userName: "User Name",
    emailormobile: "Email/ Mobile",
    printStatus: "Print Status",
    ariaLabelName: "User Search Result List",
    documentList: "Select Documents",
  },
});
