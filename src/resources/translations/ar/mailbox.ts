export const translations = () => ({
  "mini-mailbox": {
    mailbox: {
      viewAll: "عرض الكل",
      notificationTitle: "الإشعارات",
      notifications: "جدول الإشعارات",
      ariaCount: "الإشعارات غير المقروءة: {unreadNotificationCount}",
      dateText: "التاريخ / الوقت",
      subject: "الموضوع",
      noData: "لا توجد إشعارات جديدة",
      subData: "تحقق من هذا القسم لمعرفة الإشعارات الجديدة",
      navBarDescription: "صندوق البريد المصغّر",
      mailTab: "الرسائل ({mailUnreadCount})",
      alertTab: "التنبيهات ({alertUnreadCount})",
      alerts: "التنبيهات",
      mails: "الرسائل",
    },
    pending: { messageHeader: "رسائل جديدة في بريدك الوارد", switchMessage: "الانتقال إلى صندوق البريد" },
  },
});
