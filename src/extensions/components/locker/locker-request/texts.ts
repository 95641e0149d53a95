/*
 * Wording for requesting a locker and cancelling the request. The asterisks in "State *" and "City
 * *" are part of the labels, and the tests look for them.
 */
import { bundle } from "@/resources/bundle";

/**
 * The names in braces must match fields of the request record, because the view model fills in the
 * success message from that record.
 */
export const nls = bundle("locker-request", {
  title: "Request Locker",
  state: "State *",
  city: "City *",
  branchcode: "Branch Code",
  branchname: "Branch Name",
  branchemail: "Branch Email",
  branchaddress: "Branch Address",
  requestforlocker: "Request for Locker",
  requestsubmittedsuccess:
    "Your request has been submitted to the branch. Your Locker Request Number is {requestID}. Locker allocation is subject to availability. You may contact the branch through {roEmailID}",
  requestsubmittedfailed: "Your request could not be submitted to branch",
  allreadyapplied: "You have already applied for locker facility",
  none: "You have no locker requests.",
  requestNumber: "Locker Request Number",
  dateofrequest: "Date of Request",
  cancelrequest: "Cancel Request",
  cancelQuestion: "Do you want to cancel your request for a locker?",
  requestcancelsuccess: "Your request has been cancelled",
  requestcancelfailed: "Your request could not be cancelled",
  selectbranch: "Please select branch",
});
