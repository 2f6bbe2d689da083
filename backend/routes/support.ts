import type { IssueType, SupportTicket, TicketRating } from '../../src/api/endpoints/support';
import { CustomerSupportStatus } from '../../src/constants';
import { type Body, readBody, requireStore, requireUser } from '../authorisation';
import type { RouteModule } from '../context';
import { localise } from '../market';
import { ownState } from '../state';
import { text } from './forms';

const base = '/support/:application';

const providers = ['Trevalo Snacks', 'Trevalo Beverages', 'Velmira Rewards'];

/** The app takes up issues whose name holds one of a few words, so these do. */
const issues: Record<string, [name: string, reasons: string[]][]> = {
  en: [
    ['A problem with an order', ['Products are missing', 'Products are damaged', 'It came late']],
    ['My sales rep', ['Nobody came', 'I want to talk to somebody']],
  ],
  es: [
    ['Problema con un pedido', ['Faltan productos', 'Productos dañados', 'Llegó tarde']],
    ['Mi vendedor', ['No vino nadie', 'Quiero hablar con alguien']],
  ],
};

/** The same reason has the same id in every language. */
function createIssueTypes(locale: string): IssueType[] {
  return (issues[locale] ?? issues.en ?? []).map(([issueName, reasons], issue) => ({
    issueName,
    locale: locale === 'es' ? 'es' : 'en',
    reasons: reasons.map((reasonName, index) => ({
      reasonId: `${issue + 1}0${index + 1}`,
      reasonName,
    })),
  }));
}

const ratings = ['Very bad', 'Bad', 'Fair', 'Good', 'Very good'];

type Ticket = SupportTicket & { customerId: string; isRated: boolean };

const describeProvider = (id: string) => ({
  IdEmpresa: id,
  Empresa: providers[Number(id) - 1] ?? '',
  SubClase: 'General',
});

/** One closed ticket waits for its rating. */
const getTickets = ownState((): Ticket[] => [
  {
    ticketId: '4101',
    customerId: '500120',
    status: CustomerSupportStatus.CLOSE,
    reason: '101',
    description: 'One case of lime soda was missing.',
    createdDate: '2026-01-12T09:30:00Z',
    closeDate: '2026-01-13T15:00:00Z',
    additionalInfo: describeProvider('2'),
    isRated: false,
  },
]);

/** The customer-support desk: tickets, what they can be about, and how good the help was. */
export const supportRoutes: RouteModule = (app, context) => {
  app.get(`${base}/ratings`, (c) => {
    const scale: TicketRating[] = ratings.map((rating, ratingValue) => ({
      ratingId: ratingValue + 1,
      ratingValue,
      ratingText: localise(context.country, rating),
      applicationId: c.req.param('application'),
    }));
    return c.json(scale);
  });

  app.get(`${base}/tickets`, (c) => {
    const { customerId, feedbackSubmitted, ticketStatus, pageSize, pageNumber } = c.req.query();
    const { storeId } = requireStore(c, context, customerId);
    const found = getTickets(context).filter(
      (ticket) =>
        ticket.customerId === storeId &&
        (feedbackSubmitted === undefined || String(ticket.isRated) === feedbackSubmitted) &&
        (!ticketStatus || ticket.status === ticketStatus),
    );
    const size = Number(pageSize ?? 10);
    const start = Number(pageNumber ?? 0) * size;
    return c.json(found.slice(start, start + size));
  });

  app.post(`${base}/ticket/`, async (c) => {
    const { customerId, reason, description, additionalInfo } = await readBody(c);
    const { storeId } = requireStore(c, context, text(customerId));
    const tickets = getTickets(context);
    const ticket: Ticket = {
      ticketId: String(4101 + tickets.length),
      customerId: storeId,
      status: CustomerSupportStatus.OPEN,
      reason: text(reason),
      description: text(description),
      createdDate: new Date().toISOString(),
      additionalInfo: describeProvider(String((additionalInfo as Body | undefined)?.idempresa)),
      isRated: false,
    };
    tickets.unshift(ticket);
    return c.json(ticket);
  });

  app.post(`${base}/feedback`, async (c) => {
    requireUser(c, context);
    const { ticketId } = await readBody(c);
    const ticket = getTickets(context).find((one) => one.ticketId === ticketId);
    if (ticket) ticket.isRated = true;
    return c.json({ success: ticket !== undefined });
  });

  app.get(`${base}/issue-types`, (c) =>
    c.json({ data: { issueTypes: createIssueTypes(c.req.query('locale') ?? 'en') } }),
  );

  app.get(`${base}/business-units`, (c) => {
    const units = providers.map((value, index) => ({ key: index + 1, value }));
    return c.json({ catalogoBUResult: { value: { keyValueOfintstring: units } } });
  });

  app.post(`${base}/register/:customer`, (c) =>
    c.json({ registrationId: `R${c.req.param('customer')}` }),
  );
};
