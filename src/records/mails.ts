import { fetchList, fetchOnlyList } from "@/base-models/service-base";
import type { Identifier } from "@/base-models/values";

/** What a message is to one of its sides. */
export interface MailSide {
  userId: string;
  username: string;
  /** On the side of the bank's staff: the group that writes or is written to. */
  userGroupName?: string;
  /** From or to. */
  msgFlag: "F" | "T";
  /** Unread, read, deleted for good. */
  status: "U" | "R" | "PD";
  /** Whether it lies among the user's deleted mails. */
  deleteStatus: boolean;
}

/** A mail (M) or an alert (A). */
export interface MailMessage {
  messageId: Identifier;
  messageType: "M" | "A";
  subject: string;
  messageBody: string;
  creationDate?: string;
  subjectId?: string;
  contentDTO?: readonly MailAttachment[];
  /** The mail that this one answers. */
  linkedParent?: Pick<MailMessage, "subject" | "messageBody">;
  messageUserMappings?: readonly MailSide[];
}

/** A file that travels with a mail. */
interface MailAttachment {
  contentId: Identifier;
  title: string;
}

/** Which mails one of the staff's groups receives. */
export interface MailSubjectMapping {
  /** None while it is new. */
  mappingId?: string;
  mappingCode: string;
  mappingDescription: string;
  groupId: string;
  /** By their ids. */
  subjects: string[];
}

const folders = {
  inbox: "mailbox/mails?msgFlag=T",
  "sent-mails": "mailbox/mails?msgFlag=F",
  "deleted-mails": "mailbox/mails?deleteStatus=true",
} as const;

export type MailFolder = keyof typeof folders;

const mockedUrl = "design-dashboard/data/corporateDashboard/mailbox";

// What was just opened, deleted or sent must show at once: none of these reads is shared with an earlier one.

export const fetchMails = (folder: MailFolder): Promise<readonly MailMessage[]> => fetchList("mails", { url: folders[folder], mockedUrl });

export const fetchAlertList = (): Promise<readonly MailMessage[]> => fetchList("alertDTOs", { url: "mailbox/alerts", mockedUrl });

/** What a mail may be about. */
export interface MailSubject {
  subjectId: string;
  subject: string;
}

export const fetchMailSubjects = (): Promise<readonly MailSubject[]> => fetchOnlyList({ url: "mailCategories" });
