/*
 * Holds the texts of the segment screens, bundled under the name "segments" and read through
 * `nls.SegmentDefinition`. The tests find fields and options by these words, such as "Segment
 * Code" or "User Type", so a changed label must be changed in the tests too.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("segments", {
  SegmentDefinition: {
    header: "User Segment Maintenance",
    SegmentCode: "Segment Code",
    SegmentCodeError: "Please enter valid segment code.",
    SegmentName: "Segment Name",
    SegmentNameError: "Please enter valid segment name.",
    UserType: "User Type",
    SegmentStatus: "Status",
    AllowedApplicationRoles: "Allowed Application Roles",
    limitHeader: "Limits",
    limitsEntityLevelConf: "Limits - Entity Level Configuration",
    searchResults: "Search Results",
    Enabled: "Enabled",
    Disabled: "Disabled",
    confirmScreenheaderCreate: "You initiated a request for creating user segment. Please review details before you confirm.",
    confirmScreenheaderEdit: "You initiated a request for updating user segment. Please review details before you confirm.",
    noLimitsAssigned: "No limit packages have been assigned.",
  },
});
