/*
 * Holds the occupation step's English texts, which `bundle` makes available under the step's name.
 * The screen takes its labels, row titles and button hints from here, and the tests find fields
 * and buttons by these words, so a changed label has to be changed there too.
 */
import { bundle } from "@/resources/bundle";

/**
 * The screen picks a row's title from `primaryOccupation`, `previousOccupation` and
 * `additionalOccupation`. `{currdate}` is a slot for a date, so its name has to stay the same in a
 * reworded message. `withFinances` is a question that is answered before the deletion is sent.
 */
export const nls = bundle("occupation-info", {
  submitOccupation: "Click here to Submit Employment Information",
  primaryOccupation: "Primary Employment",
  additionalOccupation: "Additional Employment",
  employmentdtls: "Please specify details of your employment for the last 3 years",
  occupationType: "Employment Type",
  occupationStatus: "Employment Status",
  employerName: "Employer Name",
  companyOrEmployerName: "Company or Employer Name",
  startDate: "Start Date",
  endDate: "End Date",
  designation: "Designation",
  grossAnnualSalary: "Gross Annual Salary",
  addOccupation: "Add Employment",
  addAnotherOccupation: "Add another Employment",
  address: "Address",
  hints: {
    add: "Click here to add an employment record",
    edit: "Click here to edit an employment record",
    remove: "Click here to delete an employment record",
  },
  employerAddress: "Employer's Address",
  previousOccupation: "Previous Employment",
  withFinances:
    "Deleting this employment also deletes its income, expenses, assets and debts, which you'll have to enter again. Do you want to delete it?",
  messages: {
    occupationType: "Please select an employment type",
    occupationStatus: "Please select an employment status",
    employerName: "Please enter valid employer name",
    startDate: "Please provide start date",
    endDate: "Please provide end date",
    employmentStartdateError: "Employment start date cannot be greater than {currdate}",
  },
});
