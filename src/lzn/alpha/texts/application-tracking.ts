/**
 * Supplies one application-dashboard text, which sends applicants to a center about processing.
 */
export default {
  "application-dashboard-actions": {
    noAction: "Please contact any Tolvany center regarding the processing of your application.",
  },
};
