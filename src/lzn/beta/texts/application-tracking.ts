/**
 * Tells applicants whom to contact about the processing of their application.
 */
export default {
  "application-dashboard-actions": {
    noAction: "Please contact any Tolvany Bank center regarding the processing of your application.",
  },
};
