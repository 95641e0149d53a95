/*
 * Holds the heading, search label and empty-table text of the file list.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("file-view", { header: "Uploaded Files Inquiry", search: "File Name", none: "No files uploaded yet." });
