/** The messages of most requests on their confirmation, by status. */
export const confirmationMsg = {
  FINAL_LEVEL_APPROVED: "You have successfully approved the request.",
  MID_LEVEL_APPROVED: "You have successfully approved the request. It is pending for further approval.",
  REJECT_BY_HOST: "Your request has been rejected.",
  REJECT: "You have rejected the request.",
  INITIATED: "Your request has been initiated successfully.",
  AUTO_AUTH: "Your request has been accepted.",
};
