/** The channel SDK. Editions that have one start it before anything shows. */
import 'virtual:features/sdk';
