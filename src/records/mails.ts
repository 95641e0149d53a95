import { fetchList, fetchOnlyList } from "@/base-models/service-base";
import type { Identifier } from "@/base-models/values";

/** The state of a message for its sender or for one of its recipients. */
export interface MailSide {
  userId: string;
  username: string;
  /** For the bank's staff: the group that sends or receives the message. */
  userGroupName?: string;
  /** `F`: from this user, `T`: to this user. */
  msgFlag: "F" | "T";
  /** `U`: unread, `R`: read, `PD`: permanently deleted. */
  status: "U" | "R" | "PD";
  /** True if the message is among the user's deleted mails. */
  deleteStatus: boolean;
}

/** A mail (`M`) or an alert (`A`). */
export interface MailMessage {
  messageId: Identifier;
  messageType: "M" | "A";
  subject: string;
  messageBody: string;
  creationDate?: string;
  subjectId?: string;
  contentDTO?: readonly MailAttachment[];
  /** The mail that this one replies to. */
  linkedParent?: Pick<MailMessage, "subject" | "messageBody">;
  messageUserMappings?: readonly MailSide[];
}

/** A file that is attached to a mail. */
interface MailAttachment {
  contentId: Identifier;
  title: string;
}

/** Assigns subjects to a group of the bank's staff, which receives the mails about them. */
export interface MailSubjectMapping {
  /** Missing for a new mapping. */
  mappingId?: string;
  mappingCode: string;
  mappingDescription: string;
  groupId: string;
  /** IDs of the subjects. */
  subjects: string[];
}

const folders = {
  inbox: "mailbox/mails?msgFlag=T",
  "sent-mails": "mailbox/mails?msgFlag=F",
  "deleted-mails": "mailbox/mails?deleteStatus=true",
} as const;

export type MailFolder = keyof typeof folders;

const mockedUrl = "design-dashboard/data/corporateDashboard/mailbox";

export const fetchMails = (folder: MailFolder): Promise<readonly MailMessage[]> => fetchList("mails", { url: folders[folder], mockedUrl });

export const fetchAlertList = (): Promise<readonly MailMessage[]> => fetchList("alertDTOs", { url: "mailbox/alerts", mockedUrl });

/** A subject that can be chosen for a mail. */
export interface MailSubject {
  subjectId: string;
  subject: string;
}

export const fetchMailSubjects = (): Promise<readonly MailSubject[]> => fetchOnlyList({ url: "mailCategories" });
