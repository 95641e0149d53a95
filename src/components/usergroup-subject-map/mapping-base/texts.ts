/*
 * Holds the wording of the mapping screens, grouped by use, in one bundle. The flow takes its
 * labels, banners and required message from here, and the tests find fields and messages by the
 * same words, so a changed text can break them.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("user-group-subject-map", {
  pageTitle: { userGroupSubjectMap: "User Group - Subject Mapping" },
  fieldname: {
    mappingCode: "Mapping Code",
    searchDesc: "Description",
    mappingDesc: "Mapping Description",
    groupCode: "Group Code",
    select: "Select",
    subject: "Subjects",
    mapAllSubjects: "All Subjects",
    mappingDetails: "Mapping Details",
    addReviewHeaderMsg: "You Initiated a request for creating User Group Subject Map. Please review details before you confirm!",
    editReviewHeaderMsg: "You Initiated a request for editing User Group Subject Map. Please review details before you confirm!",
  },
  headers: { transactionName: "User Group Subject Mapping" },
  info: { inputRequired: "Please provide at least one search input." },
  error: { subjectMap: "Please select at least one of the subject" },
});
